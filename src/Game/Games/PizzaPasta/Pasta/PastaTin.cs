namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>
/// All that the cat ever wanted, nobody has a tin-opener, and on its lid stands the pasta. At each blow some of that jumps into the mouth of whoever has struck, and
/// something below the lid wants to get out: a tin that is full of pasta, and in that another one.
/// </summary>
sealed class PastaTin : Vessel
{
    public const int Blows = 7;
    const float Wide = 560, Closed = 112, Deep = -40, Smaller = 0.74f, Rim = 0.17f;         // Deep: where the next tin hides. Rim: above the middle of a tin, a part of its width
    static readonly (float X, float Y)[] round = [(-0.26f, 0.21f), (0.26f, 0.21f), (-0.36f, 0.15f), (0.36f, 0.15f), (-0.1f, 0.11f), (0.14f, 0.11f)];       // inside a rim
    readonly PastaGame game;
    readonly Image lid, pasta;
    readonly Vessel next;
    int blows;
    float up, goal;                                  // how far out that is

    /// <param name="small">It was as small as that.</param>
    public PastaTin(PastaGame game, Image small) : base(game, PastaGame.Tin, small.Place.X, small.Place.Y, Wide, order: 2)
    {
        Scale = new(small.ScaleInScene.X * small.Width / Wide);
        small.IsVisible = false;
        this.game = game;
        next = new(Inside, PastaGame.Tin, 0, Deep, Smaller * Wide);
        lid = new(this, Pictures.PastaTinLid, 0, Closed, Wide, order: 2);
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

    /// <summary>Out they come, one out of the other, up to the ceiling, and there is enough for everybody.</summary>
    public async Task Open()
    {
        const float less = 0.76f;                    // there has to be room below the ceiling
        Play(Effects.ToasterPop);
        goal = 1;
        ScaleTo(less * Scale, 0.3f);
        MoveTo(Position - new Vector2(0, (1 - less) * Scale.Y * Extent.Y), 0.3f);
        pasta.FadeTo(0, 0.2f);
        lid.PutOn(Scene);
        lid.TurnTo(-400, 0.9f);
        lid.MoveTo(-700, 900, 0.9f);
        Heap(this);
        await After(0.2f);
        Heap(next);
        Vessel last = new(next.Inside, PastaGame.Tin, 0, 0, Smaller * next.Width) { Scale = new(0.4f) };
        Play(Effects.ToasterPop, speed: 1.3f);
        last.ScaleTo(1, 0.3f, ease: Ease.Back);
        await last.MoveTo(0, High(next), 0.3f, ease: Ease.Back);
        Heap(last);
        Alongside(new Image(last.Inside, game.Shape.Served, 0, 0.42f * last.Width, 0.95f * last.Width, Layers.Surface).PopUp());
        foreach (var friend in (ReadOnlySpan<Character>)[game.Pipkin, game.Guest])
        {
            Alongside(friend.Swallow(Piece(last.Place), height: 150, seconds: 0.8f));
            friend.Thank();
        }
    }

    /// <summary>What is round the next one.</summary>
    void Heap(Vessel tin)
    {
        foreach (var (i, (x, y)) in round.Index())
        {
            var place = tin.Width * new Vector2(x, y);
            Alongside(new Image(tin.Inside, game.Shape.Forkful, place.X, place.Y, 0.42f * tin.Width, Layers.Surface + i) { LetsPressesThrough = true }.PopUp());
        }
    }

    static float High(Vessel tin) => (Rim + 0.24f) * tin.Width;

    Image Piece(Vector2 place) => new(this, game.Shape.Forkful, width: 170, order: 4) { Position = ToLocal(place) };

    // Until it flies off, the lid lies on the tin, or on the next one.
    protected override void Advance(float seconds)
    {
        up = float.Lerp(up, goal, Ease.Follow(14 * seconds));
        next.Position = new(0, float.Lerp(Deep, High(this), up));
        if (lid.Parent == this) lid.Position = new(0, MathF.Max(Closed, next.Position.Y + Rim * next.Width));
    }
}
