namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>
/// Pipkin practises before there is any batter: whatever lies in the pan is tossed, each thing higher than the one before, turns over in
/// the air, and comes down in the bowl.
/// </summary>
sealed class Tossing : Panel
{
    const float Floor = -8;
    static readonly float[] places = [-150, 0, 140];         // there is room for three: whatever comes down takes the place of what went up
    readonly Vessel Pan, Bowl;
    readonly Portion[] Things;
    readonly Mixing Mixing;
    readonly List<Portion> tossed = [];

    public Tossing(PancakeGame game) : base(game)
    {
        Pan = new(this, Ware.FryingPan, -350, -295, 960, order: 2);
        Bowl = new(this, Ware.BowlTeal, 560, -205, 560);
        (Ingredient Kind, float Width)[] recipe =
        [
            (Ingredient.Sugar, 165), (Ingredient.Milk, 125), (Ingredient.Salt, 105), (Ingredient.Egg, 120), (Ingredient.Egg, 120),
            (Ingredient.Oil, 130), (Ingredient.Flour, 185),
        ];
        Things = [.. recipe.Select((thing, i) =>
            Portion.Standing(Pan.Inside, thing.Kind, Bowl, Pan.Middle.X + places[i % places.Length], Floor, thing.Width))];
        Content[] looks = [Bowl.Holds(Vessels.BowlFillHalfMixed), Bowl.Holds(Vessels.BowlFillBatter)];
        Mixing = new(this, MixingTool.HandMixer, Bowl, -60, -290, looks) { Splash = Pantry.FlourPuff };
        ComeLater([Pan, Bowl, .. Things]);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 60);
        await Enter([Pan, Bowl, .. Things[..places.Length]]);
        await Each(Things, left => Flipped(left[0]), Toss);
        Alongside(Pan.Leave());
        await Mixing.Run();
        Stand(pipkin: -440);
        Alongside(Bowl.SlideTo(x: 0));
        await Next();
    }

    /// <summary>Wherever the child touches the pan, it is the turn of the next one.</summary>
    Invitation<Portion> Flipped(Portion next) =>
        Any(OneOf(Things.Where(thing => thing.IsVisible && !tossed.Contains(thing)), goodMove: next).Pressed(), Pan.PressedFor(() => next))
            .Saying(next.Kind.Name);

    Task Toss(Portion thing)
    {
        tossed.Add(thing);
        Game.Speaker.Play(Effects.WhooshIn, speed: 1 + 0.07f * tossed.Count);
        Alongside(Pan.Hop(90, 0.4f));
        Alongside(Pan.Wobble(9, 0.5f));
        Alongside(Fly(thing, tossed.Count));
        var after = Array.IndexOf(Things, thing) + places.Length;
        if (after < Things.Length) Alongside(Things[after].Enter());
        return Task.CompletedTask;
    }

    /// <summary>Up and out of sight, over and over, and down again. Everybody looks up.</summary>
    async Task Fly(Portion thing, int turns)
    {
        using var flight = new Errand(thing, Bowl);
        await Until(() => thing.Position == thing.Rest);              // it may still be on its way
        Game.Pipkin.Glance(new(300, 900), 0.8f);
        thing.PutOn(this);
        if (turns < Things.Length)
        {
            await thing.Somersault(400 + 40 * turns, 0.8f + 0.06f * turns, turns);
            return;
        }
        await ComeDownOnHat(thing);
        await thing.Somersault(200, 0.5f);
    }

    /// <summary>The last one misses the bowl. Pipkin wonders where it is.</summary>
    async Task ComeDownOnHat(Portion thing)
    {
        var hat = Game.Pipkin.ToScene(0, Game.Pipkin.Extent.Y);
        thing.IsOnTop = true;
        Alongside(thing.TurnTo(1080, 0.8f, ease: Ease.Linear));
        await thing.JumpTo(ToLocal(hat + new Vector2(0, 0.8f * thing.Extent.Y)), 420, 0.8f);
        thing.Turn = 0;
        Game.Play(Effects.ButterPlop);
        Alongside(Game.Pipkin.Squash(0.15f));
        await After(0.3f);
        Game.Pipkin.ShakeHead();
        await After(0.2f);
    }
}
