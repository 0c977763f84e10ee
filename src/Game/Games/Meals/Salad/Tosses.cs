/*
 * Throws the salad about for as long as the spoon or the bowl is held. Run notes where the pieces
 * lie, gives the first of each vegetable to the juggling and the others to the tossing, and waits
 * for the bar to fill. Hold sets isHeld, and from that, the bar and each piece's Flight, Advance
 * works out all positions. Pieces may still be up when Run returns, so Land comes after it: it
 * waits until they lie, then forgets them.
 */
namespace Pipkin.Games.Meals.Salad;

/// <summary>Held, the spoon throws the salad up, higher every time, and the fox juggles a piece of each kind. Let go, and all of it rains into the bowl.</summary>
sealed class Tosses : Thing
{
    sealed record Piece(Content Content, Vector2 Lies, float Leans, float Late)
    {
        /// <summary>How much of the full height it reaches: most only tumble about in the bowl.</summary>
        public float Lightness { get; init; } = 1;
        /// <summary>
        /// At 0 it lies in the bowl. A tossed piece runs towards 1 and starts again with each
        /// throw; a juggled one stays at 1 while held.
        /// </summary>
        public float Flight { get; set; }
    }

    readonly Vessel bowl;
    readonly SaladGame game;
    readonly Choppable[] vegetables;
    readonly Item spoon;
    readonly ProgressBar bar;
    readonly Noise noise;
    Piece[] juggled = [], tossed = [];
    bool isHeld;

    public Tosses(Panel panel, SaladGame game, Vessel bowl, Choppable[] vegetables) : base(panel)
    {
        (this.game, this.bowl, this.vegetables) = (game, bowl, vegetables);
        spoon = new(bowl.Inside, Vessels.WoodenSpoon, bowl.Middle.X + 150, 260, 170, order: Layers.Above) { IsVisible = false };
        bar = new(panel, 0, 460);
        noise = new(bowl, Loops.Stir);
    }

    /// <param name="strewn">What lies on top, and is soon mixed in.</param>
    public async Task Run(params Content[] strewn)
    {
        juggled = [.. vegetables.Select(static vegetable => Of(vegetable.Pieces[0]))];
        tossed = [.. vegetables.SelectMany(static vegetable => vegetable.Pieces.Skip(1)).Select(Of)];
        // Two of three stay low; numbers 0, 3, 6 and so on go all the way up.
        for (var i = 0; i < tossed.Length; i++) if (i % 3 > 0) tossed[i] = tossed[i] with { Lightness = 0.12f };
        await spoon.PopUp();
        await bar.Show();
        await OneOf<Thing>([spoon, bowl]).HeldFor(4, filling: Show, doing: Hold, round: new(120, 40)).Saying(Voices.MixIt);
        bar.Hide();
        spoon.ScaleTo(0);

        void Show(float part)
        {
            bar.Part = part;
            foreach (var content in strewn) content.Opacity = Math.Clamp(1 - 12 * part, 0, 1);
        }
    }

    /// <summary>All of it is in the bowl again.</summary>
    public async Task Land()
    {
        await Until(() => juggled.Concat(tossed).All(static piece => piece.Flight == 0));
        (juggled, tossed) = ([], []);
        game.Guest.LayDownPaws();
    }

    /// <summary>
    /// The last value spreads height and pace between 0 and 1: 0, 0.37, 0.74, 0.11.
    /// </summary>
    static Piece Of(Content content, int number = 0) => new(content, content.Position, content.Turn, number * 0.37f % 1);

    void Hold(bool isHeld)
    {
        this.isHeld = noise.IsOn = isHeld;
        if (!isHeld) return;
        game.Stored.Set("onetime", 1);
        game.Guest.Cheer(5);
    }

    protected override void Advance(float seconds)
    {
        if (isHeld) spoon.Turn = 16 * MathF.Sin(Scene.Clock.Now * 8);
        if (juggled.Any(static piece => piece.Flight > 0)) Juggler.Throw(game.Guest, juggled.Length);
        foreach (var piece in tossed) Toss(piece, seconds);
        for (var i = 0; i < juggled.Length; i++) Juggle(juggled[i], i, seconds);
    }

    // It rises quickly, hangs in the air, and comes down.
    void Toss(Piece piece, float seconds)
    {
        // Let go, a piece in the air still finishes its throw; only one that lies stays down.
        if (piece.Flight == 0 && !isHeld) return;
        piece.Flight += seconds / (0.7f + 0.6f * bar.Part + 0.2f * piece.Late);
        if (piece.Flight >= 1)
        {
            piece.Flight = 0;
            if (piece == tossed[0]) Rustle();
        }
        // The fourth power lets it hang: a quarter through the throw it has 94% of its height, and
        // at 0 none, so it ends just where it lay.
        var height = piece.Lightness * (80 + 330 * bar.Part) * (0.6f + 0.4f * piece.Late) * (1 - MathF.Pow(2 * piece.Flight - 1, 4));
        piece.Content.Position = piece.Lies + new Vector2(piece.Lies.X * height / 500, height);
        piece.Content.Turn = piece.Leans + 360 * piece.Flight;
    }

    void Juggle(Piece piece, int number, float seconds)
    {
        // Up to the arch or back takes about 0.56 seconds, and the clamp ends at exactly 0, which
        // Land waits for.
        piece.Flight = Math.Clamp(piece.Flight + (isHeld ? 1.8f : -1.8f) * seconds, 0, 1);
        var there = bowl.Inside.ToLocal(Juggler.Arch(game.Guest, number, juggled.Length, height: 420));
        piece.Content.Position = Vector2.Lerp(piece.Lies, there, piece.Flight) + new Vector2(0, 130 * MathF.Sin(piece.Flight * MathF.PI));
        // The spin shrinks with Flight, so it lands with the lean it had.
        piece.Content.Turn = piece.Leans + piece.Flight * 200 * Scene.Clock.Now % 360;
    }

    void Rustle()
    {
        Play(Effects.Shuffle);
        bowl.Squash(0.05f);
    }
}
