namespace Pipkin.Games.Snacks.Samosa;

/// <summary>Water, flour, oil and salt are planes. Thrown into the air they loop the loop, and land in the bowl: whoever is quick has them in formation.</summary>
sealed class Dough : Panel<SamosaGame>
{
    static readonly Vector2[] loop = [new(-300, 20), new(-500, 190), new(-310, 370), new(-120, 190), new(-300, 30), new(-540, 160)];
    readonly Vessel Bowl;
    readonly Portion[] Planes;
    readonly Mixing Mixing;
    readonly Image Cloud;
    readonly Thing Anywhere;

    public Dough(SamosaGame game) : base(game)
    {
        Cloud = new(this, Garden.Cloud, -310, 300, 300, order: -1);
        Anywhere = new(this) { IsVisible = false };
        Bowl = new(this, SamosaGame.Runway, -610, -230, 540);
        Planes = [Plane(Ingredient.Water, -130, Palette.Sky), Plane(Ingredient.Flour, 170, Palette.Red), Plane(Ingredient.Oil, 450, Palette.Butter),
            Plane(Ingredient.Salt, 700, Palette.Pink)];
        Mixing = new(this, MixingTool.HandMixer, Bowl, 130, -285, Bowl.Holds(Vessels.BowlFillDoughLumps), Bowl.Holds(Vessels.BowlFillDough)) { Splash = Pantry.FlourPuff };
        ComeLater([Bowl, .. Planes]);
    }

    Portion Plane(Ingredient kind, float x, Palette colour)
    {
        var plane = Portion.Standing(this, kind, Bowl, x, -390, 0.75f * kind.Width);
        _ = new Wings(plane, colour);
        return plane;
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 230);
        Game.Guest.Position = new(680, Game.Guest.Position.Y);       // with room for both spoons
        Alongside(Game.Guest.Enter());
        await Enter([Bowl, .. Planes]);
        await Each(Planes, left => Thrown(left).Saying(left[0].Kind.Name), Deliver);
        Cheer(Bowl);
        await Mixing.Tool.Enter();
        await Any(OneOf([Mixing.Tool]).DroppedOn(Bowl), Thrown([Mixing.Tool]).TakesBack()).Saying(Voices.MixIt);
        await Fly(Mixing.Tool);
        await Mixing.Mix();
        Mixing.Tool.Leave();
        await Next();
    }

    /// <summary>Up to the cloud, or let go anywhere.</summary>
    Invitation<T> Thrown<T>(IEnumerable<T> planes) where T : Item => Any(OneOf(planes).DroppedOn(Cloud), OneOf(planes).LetGoOn(Anywhere).TakesBack());

    async Task Deliver(Portion plane)
    {
        var wings = plane.Children.OfType<Wings>().Single();
        wings.Smoke = true;
        await Fly(plane);
        wings.Smoke = false;
        await plane.Give();
    }

    async Task Fly(Item plane)
    {
        Game.WaveIn(2);
        Game.Play(Effects.Whee);
        plane.IsOnTop = true;
        plane.TurnTo(-365, 1.5f, ease: Ease.InOut);
        await plane.MoveAlong(loop, 1.7f);
    }
}
