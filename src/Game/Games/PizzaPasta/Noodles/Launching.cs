namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>
/// Up on the temple's roof vegetables are rockets, and the dragon's hiccups light them; for a finger that runs past them, all at once. Touched once more up there, each
/// bursts, and its slices draw something in the night, larger each time. In the end all of them are one dragon.
/// </summary>
sealed class Launching(NoodlesGame game) : Panel<NoodlesGame>(game, Pictures.Rooftop)
{
    static readonly Vector2[] goals = [new(-560, 285), new(-290, 90), new(0, 275), new(290, 90), new(560, 285)];
    readonly List<Thing> figures = [];
    Thing[] dragon = [];                             // from its neck to its tail
    Image? head;

    /// <summary>There is hardly anything but sky.</summary>
    protected internal override View View { get; } = new(-330, new(1.47f), 1.25f);

    protected override async Task Steps()
    {
        var sky = new Sky(this);
        Rocket[] rockets = [.. Firework.All.Zip(goals, (firework, goal) => new Rocket(this, firework, 0.78f * goal.X, goal))];
        List<Task> bangs = [];
        Stand(pipkin: -760, guest: 760);
        for (var (left, lit) = (rockets.ToList(), 0); left.Count > 0;)
        {
            var rocket = await OneOf(left.Where(static rocket => !rocket.IsRising)).Played().Saying(left[0].Firework.Name).Quietly(lit > 0);
            if (!rocket.IsLit)
            {
                Game.Stored.Set("vegInd", Array.IndexOf(rockets, rocket));
                Alongside(Game.Guest.Lights(rocket));
                Alongside(rocket.Rise(++lit));
                continue;
            }
            left.Remove(rocket);
            bangs.Add(Burst(rocket, Array.IndexOf(rockets, rocket), sky));
        }
        await Task.WhenAll(bangs);
        Play(Effects.Gong);
        foreach (var friend in (ReadOnlySpan<Character>)[Game.Pipkin, Game.Guest]) Alongside(friend.Jump());
        Gather();
        await Next();
    }

    /// <summary>Each is larger than the one before. One slice never gets there: somebody's mouth is open.</summary>
    async Task Burst(Rocket rocket, int kind, Sky sky)
    {
        var (place, firework) = (rocket.Position, rocket.Firework);
        var (number, figure) = (figures.Count, new Thing(this, place.X, place.Y, order: 1) { Scale = new(0.8f + 0.12f * figures.Count) });
        rocket.IsVisible = false;
        figures.Add(figure);
        Play(Effects.StarBurst, speed: 1.1f - 0.08f * number);
        sky.Burst(kind, place, 30);
        Alongside((kind % 2 == 0 ? Game.Guest : Game.Pipkin).Catches(new(this, firework.Piece, place.X, place.Y, 84, order: 4), firework.Back));
        await InARow(Enumerable.Range(0, Figure.Slices), 0.015f, async i =>
        {
            var slice = new Image(figure, firework.Piece, width: firework.Piece.WidthIn(92)) { Turn = 24 * i, LetsPressesThrough = true };
            await slice.MoveTo(Figure.Place(number, i), 0.3f, ease: Ease.Back);
        });
    }

    /// <summary>It swims through the sky, as long as anybody looks.</summary>
    void Gather()
    {
        dragon = [.. figures.SelectMany(static figure => figure.Children)];
        foreach (var slice in dragon)
        {
            slice.PutOn(this);
            slice.ScaleTo(1.15f, 0.4f);
        }
        head = new(this, Pictures.NoodleDragon.Recoloured(Palette.Butter, Palette.Lettuce), width: 330, order: 4);
        Play(Effects.Whee);
        Alongside(head.PopUp());
    }

    float Wave(float x) => 260 + 95 * MathF.Sin(x / 130 - 2.4f * Game.Clock.Now);

    protected override void Advance(float seconds)
    {
        const int thick = 3;                         // slices
        const float neck = 250, apart = 32;
        for (var i = 0; i < figures.Count; i++) figures[i].Turn = 12 * MathF.Sin(2 * Game.Clock.Now + i);
        for (var i = 0; i < dragon.Length; i++)
        {
            var x = neck - apart * (i / thick);
            dragon[i].Position = Vector2.Lerp(dragon[i].Position, new(x, Wave(x) + 74 * (i % thick - 1)), Ease.Follow(5 * seconds));
        }
        head?.Position = new(neck + 110, Wave(neck + 60) + 20);
    }
}
