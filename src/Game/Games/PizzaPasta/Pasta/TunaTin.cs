namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>
/// All that the cat ever wanted, nobody has a tin-opener, and on its lid stands the pasta. At each blow some of that jumps into the mouth of whoever has struck.
/// </summary>
sealed class TunaTin : Vessel
{
    public const int Blows = 7;
    const float Wide = 560, Closed = 112, Deep = -190, High = -50, Hidden = 0.42f, Out = 0.85f;
    static readonly (float X, float Y)[] round = [(-165, 75), (165, 75), (-95, 20), (95, 20)];       // him, inside the rim
    readonly PastaGame game;
    readonly Image lid, pasta;
    readonly Character lodger;
    int blows;
    float up, goal;                                  // how far out he is

    /// <param name="small">It was as small as that.</param>
    public TunaTin(PastaGame game, Image small) : base(game, PastaGame.Tin, small.Place.X, small.Place.Y, Wide, order: 2)
    {
        Scale = new(small.ScaleInScene.X * small.Width / Wide);
        small.IsVisible = false;
        this.game = game;
        lodger = new(Inside, Faces.Penguin, 0, Deep, 330);
        lid = new(this, Pictures.TunaTinLid, 0, Closed, Wide, order: 2);
        pasta = new(lid, game.Shape.Served, 0, 150, 470, order: 1);
        Advance(0);
    }

    public async Task Struck(Character friend)
    {
        var arm = friend.ArmTowards(Place);
        await arm.Poke(lid.ToScene(0.3f * MathF.Sign(friend.Place.X) * Wide, 0), 0.2f);
        Alongside(arm.DrawBack());
        Play(Effects.Gong, speed: 0.9f + 0.12f * ++blows);
        Squash(0.05f * blows);
        Alongside(Feed(friend));
        lodger.HoldBreath(1);
        goal = 0.3f + 0.06f * blows;
        await After(0.55f);
        goal = 0;
        await After(0.15f);
    }

    async Task Feed(Character friend)
    {
        const float more = 0.05f;          // her hat stays in the picture
        pasta.Hop(60, 0.4f);
        pasta.ScaleTo(1 - 0.6f * blows / Blows, 0.4f);
        await After(0.2f);
        await friend.Swallow(Piece(pasta.Place), height: 200);
        friend.GrowTo(friend.Scale.Y + more);
        friend.Thank();
    }

    /// <summary>He has eaten the tuna, and sits in pasta up to his scarf. There is enough for everybody.</summary>
    public async Task Open(Character cat)
    {
        Play(Effects.ToasterPop);
        goal = 1;
        pasta.PutOn(Inside, 0, -40);
        (pasta.Order, pasta.Scale) = (Layers.Surface, new(0.95f));
        lid.PutOn(Scene);
        lid.TurnTo(-400, 0.9f);
        lid.MoveTo(-700, 900, 0.9f);
        await After(0.5f);
        Play(Effects.Burp);
        lodger.OpenMouth(1);
        await cat.Swallow(Piece(lodger.Mouth), height: 250, seconds: 0.8f);
        cat.Thank();
        lodger.Cheer(3);
        foreach (var (x, y) in round) Alongside(new Image(Inside, game.Shape.Forkful, x, y, 170, Layers.Surface + 1) { LetsPressesThrough = true }.PopUp());
        await InARow([-1, 1], 0.2f, side => Piece(ToScene(235 * side, 120)).PopUp());
    }

    Image Piece(Vector2 place) => new(this, game.Shape.Forkful, width: 170, order: 4) { Position = ToLocal(place) };

    // Until it flies off, the lid lies on the tin, or on his head.
    protected override void Advance(float seconds)
    {
        up = float.Lerp(up, goal, Ease.Follow(14 * seconds));
        lodger.Scale = new(Out, float.Lerp(Hidden, Out, up));
        lodger.Position = new(0, float.Lerp(Deep, High, up) + 212 * lodger.Scale.Y);
        if (lid.Parent == this) lid.Position = new(0, MathF.Max(Closed, lodger.Position.Y + 0.75f * lodger.Extent.Y * lodger.Scale.Y));
    }
}
