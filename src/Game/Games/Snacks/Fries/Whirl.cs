namespace Pipkin.Games.Snacks.Fries;

/// <summary>
/// The tub, seen from right above: sticks of potato go round in it, and friends among them, the faster the longer the child stirs. More and more come up, and at last
/// there is nothing but potato, and it throws out whoever bathes there.
/// </summary>
sealed class Whirl : Thing
{
    const float Calm = 0.5f, Wild = 5, Rim = 450;
    const int Few = 18, Most = 76;                   // sticks
    readonly (Thing Thing, float Far, float Begin)[] swimmers;
    readonly Character[] bathers;
    readonly List<Image> tusks = [];
    float way, pace = Calm;

    public Whirl(Panel panel, params Character[] bathers) : base(panel, order: 30)
    {
        this.bathers = bathers;
        _ = new Image(this, Pictures.TubAbove, width: 1920);
        swimmers =
        [
            .. Enumerable.Range(0, Most).Select(i => ((Thing)new Image(this, Vegetables.PotatoChipRaw, width: 165, order: 1) { IsVisible = i < Few },
                75 + 330 * (i * 0.382f % 1), 2.4f * i)),
            .. bathers.Select((bather, i) => ((Thing)bather, 255f, MathF.PI * i)),
        ];
        foreach (var bather in bathers)
        {
            bather.Sit(this, Vector2.Zero, 0.8f, order: 2);
            _ = new Raft(bather, Pictures.FoamCollar, -190, 400);
        }
    }

    public bool IsStirred { private get; set; }

    /// <param name="part">How long it has been stirred, from 0 to 1.</param>
    public void ComeUp(float part)
    {
        foreach (var (stick, _, _) in swimmers.Take(Few + (int)(part * (Most - Few))).Where(static one => !one.Thing.IsVisible)) Alongside(stick.PopUp());
    }

    /// <summary>Who keeps his mouth open in there soon has tusks.</summary>
    public void GrowTusks(Character bather)
    {
        Play(Effects.NoseTrumpet, speed: 1.2f);
        foreach (var side in (int[])[-1, 1])
        {
            tusks.Add(new(bather, Vegetables.PotatoChipRaw, 34 * side, -128, 100, order: 4) { Turn = 80 + 12 * side, LetsPressesThrough = true });
            Alongside(tusks[^1].PopUp());
        }
    }

    /// <summary>Up they fly, towards whoever looks down there, and back to where they belong.</summary>
    public async Task Spill(Game game, params float[] places)
    {
        Play(Effects.Whee, speed: 1.2f);
        Play(Effects.Splash);
        foreach (var bather in bathers)
        {
            bather.IsOnTop = true;
            bather.TurnTo(360, 0.45f);
            bather.ScaleTo(1.9f, 0.45f);
            bather.MoveTo(2.2f * bather.Position, 0.45f);
        }
        await After(0.45f);
        tusks.ForEach(static tusk => tusk.Remove());
        foreach (var (bather, x) in bathers.Zip(places))
        {
            bather.IsOnTop = false;
            bather.ComeBack(game, x);
        }
        Remove();
    }

    protected override bool Shows(Vector2 local, float margin) => local.Length() < Rim + margin;

    protected override void Advance(float seconds)
    {
        pace = float.Lerp(pace, IsStirred ? Wild : Calm, Ease.Follow(1.5f * seconds));
        way += pace * seconds;
        foreach (var (thing, far, begin) in swimmers)
        {
            if (thing.IsOnTop) continue;             // it is thrown out
            var angle = begin - way * (1.4f - far / Rim);        // the nearer to the middle, the faster
            var (sin, cos) = MathF.SinCos(angle);
            thing.Position = far * new Vector2(cos, sin);
            if (thing is Character) (thing.Turn, thing.Order) = (2.5f * pace * cos, 20 - (int)(10 * sin));
            else thing.Turn = float.RadiansToDegrees(angle) + 90;
        }
    }
}
