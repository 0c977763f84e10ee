namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>What the jug wears grows in the beds, and that stands among them like a flowerpot. The child pulls it out, another one shoots up, and the jug grows, too.</summary>
sealed class Plucking(VegetableJuiceGame game) : Dressing<VegetableJuiceGame>(game)
{
    const float Apart = 172;
    static readonly Palette[] stalks = [Palette.Lettuce, Palette.Pink, Palette.Orange];
    /// <summary>Slices blossom on stalks.</summary>
    static readonly Picture[] flowers =
    [
        .. new[] { Vegetables.CucumberSlice, Vegetables.TomatoSlice, Vegetables.CarrotSlice, Vegetables.RadishSlice }
            .Select(static slice => new Collage($"{slice.Name} on a stalk", new(250, 470), (Pictures.Stalk, 0, -80, 220), (slice, 0, 105, slice.WidthIn(250)))),
    ];

    const float Smallest = 1.85f, Largest = 2.3f;
    float size = Smallest;
    int plucked;

    protected internal override View View { get; } = View.Over with { Friend = 0.85f };

    protected override async Task Steps()
    {
        Sow(Trimming.Slice, -850, 121, 320, flowers);
        Sow(Trimming.Top, -800, -154, 200, Vegetables.ParsleyLeaf, Vegetables.MintLeaf, Vegetables.BasilLeaf);
        Sow(Trimming.Straw, 410, -93, 340, [.. stalks.Select(static colour => Pictures.HollowStalk.Recoloured(Palette.Lettuce, colour))]);
        Game.Pipkin.ComeBack(Game, 335);
        Game.Guest.Position = new(690, 362);         // with her ears
        Game.Present(this, size);
        _ = new Image(this, Pictures.Earth, 0, -398, 600, order: 3) { IsFixed = true, LetsPressesThrough = true };
        Alongside(Game.Glass.PopUp());               // as all that grows here
        await Dress(Game.Glass, static _ => true);
    }

    protected override bool AreRooted => true;

    protected override Invitation<Trinket> Taken(Choice<Trinket> trinkets, Thing treat) => trinkets.Flung(new(0, 140));

    /// <summary>It is stuck, and gets longer and longer.</summary>
    protected override async Task Carry(Trinket trinket, Vector2 place)
    {
        Play(Effects.Squeak);
        await trinket.Grow(0.4f, 0.2f);
        await Jump(trinket, place);
    }

    /// <summary>Plop!</summary>
    protected override async Task Jump(Trinket trinket, Vector2 place)
    {
        Play(Effects.Pop);
        Game.Soil.Burst(8, trinket.Place);
        Alongside(Startle(trinket.Position - new Vector2(0, 40)));
        trinket.TurnTo(trinket.Layer.Turn, 0.4f);    // upright, and not over a face
        await trinket.JumpTo(place, 70, 0.4f);
    }

    /// <summary>Somebody sat on its root. With each one there are more of them.</summary>
    async Task Startle(Vector2 hole)
    {
        plucked = Math.Min(4, plucked + 1);
        await Task.WhenAll(Enumerable.Range(1, plucked).Select(async i =>
        {
            await After(0.09f * (i - 1));
            var mole = new Image(this, Pictures.MoleDiver, hole.X, hole.Y, 80 + 16 * i, order: 1) { LetsPressesThrough = true };
            Game.PlayNote(Effects.Squeak, i);
            await mole.JumpTo(hole + new Vector2(34 * (i % 2 == 0 ? i : -i), -70), 110 + 45 * i, 0.6f, turn: i % 2 == 0 ? -360 : 360).AndGone();
        }));
    }

    Task Flourish(Picture look, Trimming kind)
    {
        size = MathF.Min(Largest, size + 0.15f);
        Game.Glass.ScaleTo(size, 0.5f, ease: Ease.Back);
        Game.Glass.MoveTo(0, -420 + size * Game.Glass.Extent.Y, 0.5f, ease: Ease.Back);
        return Game.Barbell.Lift(look, kind);
    }

    void Sow(Trimming kind, float x, float y, float room, params Picture[] looks)
    {
        foreach (var look in looks)
        {
            Trinkets.Add(new(this, look, x, y, room, Game.Finery[kind], () => Flourish(look, kind)));
            _ = new Image(this, Pictures.Earth, x, y - 0.45f * room, MathF.Min(215, look.WidthIn(room) + 40), order: 2) { IsFixed = true, LetsPressesThrough = true };
            x += Apart;
        }
    }
}
