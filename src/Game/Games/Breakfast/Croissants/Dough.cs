namespace Pipkin.Games.Breakfast.Croissants;

/// <summary>
/// At each push of the cradle somebody yawns, jumps over the rolling pin like a sheep, and lies down. Who counts them nods off. Then the
/// spoon goes to bed, and rocked on, they become dough.
/// </summary>
sealed class Dough : Panel<CroissantsGame>
{
    static readonly Ingredient butter = Ingredient.Butter with { Packet = Pantry.ButterPat, Width = 200 };
    static readonly (float X, float Y)[] pillows = [(-128, 105), (-10, 125), (78, 118), (165, 75)];
    static readonly Picture hurdle = new Collage("hurdle", new(236, 140),
        (Pictures.Pillow, -60, -24, 104), (Pictures.Pillow, 60, -24, 104), (Vessels.RollingPin, 0, 34, 234));
    readonly Cradle cradle;
    readonly Item fence;
    readonly Portion[] sheep;
    readonly Mixing mixing;
    readonly Image cap, face;
    int asleep;

    public Dough(CroissantsGame game) : base(game)
    {
        cradle = new(this, -270, -210);
        fence = new(this, hurdle, 150, -335, 275);
        Portion flour = Tired(Ingredient.Flour, 375, 250, Palette.Sky), salt = Tired(Ingredient.Salt, 555, 165, Palette.Plum, size: 1.3f);
        Portion pat = Tired(butter, 865, 150, Palette.Pink), pepper = Tired(Ingredient.Pepper, 710, 165, Palette.Leaf, size: 1.3f);      // falls into the middle of the flour
        sheep = [flour, salt, pepper, pat];
        Content[] looks = [cradle.Fill(Vessels.BowlFillDoughLumps), cradle.Fill(Vessels.BowlFillDough)];
        mixing = new(this, MixingTool.Spoon with { IsSolid = true }, cradle, 560, -250, looks) { Splash = Pantry.FlourPuff, Drive = Rock };
        _ = new Image(mixing.Tool, Pictures.Nightcap, 10, 0.8f * mixing.Tool.Extent.Y, 190) { LetsPressesThrough = true };
        cap = new(cradle.Inside, Pictures.Nightcap, 40, 185, 260, order: Layers.Surface + 50);
        face = new(cap, Pictures.MoonFaceShut, -40, -112, 150);
        ComeLater([fence, cap, .. sheep]);
    }

    /// <summary>In a nightcap.</summary>
    Portion Tired(Ingredient kind, float x, float cap, Palette colour, float size = 1)
    {
        var sheep = Portion.Standing(this, kind, cradle, x, -420, size * kind.Width);
        _ = new Image(sheep, Pictures.Nightcap.Recoloured(Palette.Sky, colour), 0, 0.9f * sheep.Extent.Y, cap) { LetsPressesThrough = true };
        return sheep;
    }

    /// <summary>The moon looks in at the window, and everybody's eyes are seen to fall shut.</summary>
    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        Stand(pipkin: -595);
        Alongside(Game.Guest.Enter());
        cradle.Push();
        await Enter([fence, .. sheep]);
        await Each(sheep, left => Rocked(left[0]), GoToBed);
        foreach (var sheep in sheep)                 // they creep under the blanket
        {
            sheep.ScaleTo(0, 1);
            sheep.MoveTo(sheep.Position.X, -90, 1);
        }
        await mixing.Run();
        Game.Guest.TurnTo(0);
        Game.Guest.Cheer();
        Cheer(cradle);
        Alongside(Game.Moon.Climb(1));
        await cap.PopUp();
        cradle.WhenTouched = () => Alongside(Peep());
        await Next();
    }

    /// <summary>Who wakes the dough has to rock it to sleep again.</summary>
    async Task Peep()
    {
        face.Picture = Pictures.MoonFace;
        Play(Effects.Giggle, speed: 0.8f);
        cap.Squash(0.15f);
        cradle.Push();
        await After(0.8f);
        face.Picture = Pictures.MoonFaceShut;
        Play(Effects.Yawn);
    }

    /// <summary>Each push is good for one. Whoever can't sleep may also be carried.</summary>
    Invitation<Portion> Rocked(Portion next) =>
        Any(cradle.PressedFor(() => next), OneOf(sheep.Where(static sheep => sheep.Parent is Dough), goodMove: next).DroppedOn(cradle))
            .Saying(next.Kind.Name);

    async Task GoToBed(Portion sheep)
    {
        var pillow = pillows[Array.IndexOf(this.sheep, sheep)];
        sheep.NameAloud();
        sheep.Order = Layers.Surface;
        await sheep.JumpOnto(cradle.Inside, pillow.X, pillow.Y, scale: 0.62f, height: 330);
        Play(Effects.Yawn);
        Alongside(sheep.Placed.Rise(0.4f));
        cradle.Push();
        Alongside(Game.Moon.Climb(0.15f * ++asleep));
        if (asleep < this.sheep.Length) Alongside(Game.Count(asleep));
        else NodOff();
    }

    /// <summary>The spoon goes round in its sleep, as long as somebody rocks it.</summary>
    async Task Rock(Action<float> show)
    {
        using (cradle.StaysInReach(Voices.MixIt)) await cradle.Goes(170, show);
    }

    void NodOff()
    {
        Game.Guest.LayDownPaws();
        Game.Guest.TurnTo(-17, 0.8f);
        Game.Guest.Sleep();
        Play(Effects.Snore);
    }
}
