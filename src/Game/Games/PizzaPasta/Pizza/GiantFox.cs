/*
 * Stages the last feast: a huge fox beside a pizza in its tin, and afterwards a hammock of cheese.
 * LeanIn brings everyone into place, then Threads passes bites on from the Nibbling it wraps and
 * calls Splash after each one, which adds to the cheese in mess. Sneeze ends the meal and builds
 * the hammock, and from then on Advance lays it anew each frame. The hammock, what hangs on it and
 * the seats of the friends share Sway, so they move together.
 */
namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>
/// The fox has come as near as can be: his face fills half the room, and Pipkin sits on the rim of the pizza, no larger than a bite. Whoever eats, the thread of cheese snaps
/// into that face, and the beard grows.
/// </summary>
sealed class GiantFox : Thing
{
    /// <summary>Of the table.</summary>
    public const float Edge = -290;
    const float Large = 2.75f, Small = 0.8f, Swinging = 1.32f, Wide = 780;
    static readonly Vector2 lair = new(505, -95), plate = new(-480, -135);
    static readonly Picture[] cheeses = [Pictures.CheeseMoustache, Pictures.CheeseEyebrows, Pictures.CheeseBeard, Pictures.CheeseWig];
    readonly PizzaGame game;
    readonly Thing pizza;
    readonly List<Image> mess = [];
    Band? hammock;
    Image[] drips = [], toppings = [];               // of that
    Character[] swings = [];

    public GiantFox(PizzaGame game) : base(game, order: 2)
    {
        (this.game, IsFixed) = (game, true);
        pizza = new(this, plate.X, plate.Y, order: 4);
        _ = new Image(pizza, Pictures.RoundTin.Recoloured(Palette.Steel, Palette.Iron), width: Wide, order: -1);
        // The game's own pie is moved in here, and scaled to 98 percent of the tin's 780 so that a
        // rim of metal shows.
        game.Pie.PutOn(pizza, 0, 0);
        (game.Pie.Scale, game.Pie.Turn, game.Pie.IsVisible) = (new(0.98f * Wide / PizzaPie.Wide), 0, true);
    }

    public async Task LeanIn()
    {
        var (pipkin, fox) = (game.Pipkin, game.Guest);
        fox.PutOn(this, 1500, lair.Y);
        (fox.Order, fox.IsOnItsFeet, fox.Turn, fox.IsVisible) = (1, false, 0, true);
        pipkin.Sit(this, new(plate.X, 800), Small, order: 2);
        pizza.Position = plate - new Vector2(0, 1000);
        pizza.MoveTo(plate, 0.5f, ease: Ease.Back);
        fox.ScaleTo(Large, 0.7f);
        Play(Effects.Whee, speed: 0.6f);
        fox.MoveTo(lair, 0.8f, ease: Ease.Back);
        // The moves above are not awaited and run together. Pipkin starts 0.4 seconds later and
        // lands at about 0.8, just as the fox arrives.
        await After(0.4f);
        await pipkin.MoveTo(plate.X, plate.Y + Wide / 2 + 95, 0.4f, ease: Ease.Bounce);
        Play(Effects.Boing);
    }

    /// <summary>A moustache, eyebrows, a beard, a wig. And then the beard goes on growing.</summary>
    void Splash()
    {
        var fox = game.Guest;
        fox.Squash(0.06f, 0.4f);
        // The length of mess picks the next picture; once all four are on, only the beard at index
        // 2 changes, so the order of cheeses matters.
        if (mess.Count < cheeses.Length)
        {
            mess.Add(new(fox, cheeses[mess.Count], width: 2 * fox.Extent.X, order: 3) { LetsPressesThrough = true, Scale = new(0.2f) });
            mess[^1].ScaleTo(1, 0.4f, ease: Ease.Back);
            return;
        }
        const float chin = -62, more = 0.2f;
        var beard = mess[2];
        var longer = MathF.Min(2, beard.FullScale.Y + more);
        // Growing happens about the picture's middle, so the beard is shifted to hold its upper
        // part still. At length 1.2 a point at -62 would go to -74.4, and the shift of 12.4 brings
        // it back to the chin.
        beard.MoveTo(0, chin * (1 - longer), 0.4f, ease: Ease.Back);
        beard.ScaleTo(new Vector2(1 + 0.12f * (longer - 1), longer), 0.4f, ease: Ease.Back);
    }

    /// <summary>That tickles. All the cheese flies off him, right across the room, and is a hammock with room for both.</summary>
    public async Task Sneeze()
    {
        // The order decides the seats: Pipkin is 0 and sits on the left, the fox is 1 and sits on
        // the right.
        var friends = new[] { game.Pipkin, game.Guest };
        await game.Guest.Sneeze();
        game.Pie.IsVisible = false;
        pizza.MoveTo(pizza.Position - new Vector2(0, 1000), 0.5f, ease: Ease.In);
        foreach (var cheese in mess) cheese.FadeTo(0, 0.2f);
        hammock = new(this, Palette.Vanilla, 200, order: 6);
        drips = [.. Enumerable.Range(0, 4).Select(i => new Image(this, Pictures.CheeseDrip.Recoloured(Palette.Butter, Palette.Vanilla), width: 230 + 50 * (i % 2), order: 5)
        {
            Turn = 16 * (i - 1.5f), LetsPressesThrough = true,
        })];
        Picture[] baked =
            [Vegetables.BasilLeaf, Mains.SalamiSlice, Vegetables.OliveBlackRing, Vegetables.TomatoSlice, Vegetables.BasilLeaf, Mains.SalamiSlice, Vegetables.OliveBlackRing];
        toppings = [.. baked.Select((topping, i) => new Image(this, topping, width: topping.WidthIn(125), order: 7) { Turn = 50 * i, LetsPressesThrough = true })];
        Play(Effects.Twang, speed: 0.7f);
        // Lays the band, drips and toppings at once, since they were made without a position. The
        // friends are left alone, as swings is still empty.
        Advance(0);
        await InARow(friends.Index(), 0.1f, async one =>
        {
            var (i, friend) = one;
            friend.Order = 3;
            friend.ScaleTo(Swinging, 0.4f);
            await friend.JumpTo(SeatOf(i), 220, 0.4f, turn: 360);
            friend.Turn = 0;
            Play(Effects.Boing, speed: 0.8f + 0.2f * i);
            friend.Cheer(3);
        });
        // Set only after both have landed, because from now on Advance overwrites their positions
        // and would spoil the jumps.
        swings = friends;
    }

    float Sway => MathF.Sin(1.7f * game.Clock.Now);
    /// <summary>
    /// With Sway at 1 both seats move 70 to the right, while the left one rises to 258 and the
    /// right one sinks to 206.
    /// </summary>
    Vector2 SeatOf(int friend) => new(265 * (2 * friend - 1) + 70 * Sway, 232 - 26 * Sway * (2 * friend - 1));

    protected override void Advance(float seconds)
    {
        if (hammock is null) return;
        // The bend only pulls on the curve, which halfway along hangs at -80, not at -590. Its
        // sideways shift there is 70 times Sway, the same as that of the seats.
        Vector2 left = new(-1060, 430), right = new(1060, 430), bend = new(140 * Sway, -590);
        hammock.Lie(left, bend, right);
        foreach (var (i, drip) in drips.Index()) drip.Position = On(0.2f + 0.2f * i) - new Vector2(0, 165);
        foreach (var (i, topping) in toppings.Index()) topping.Position = On(0.14f + 0.12f * i) + new Vector2(0, 18 * (i % 2 * 2 - 1));
        foreach (var (i, friend) in swings.Index()) (friend.Position, friend.Turn) = (SeatOf(i), 5 * Sway);

        Vector2 On(float part) => Vector2.Lerp(Vector2.Lerp(left, bend, part), Vector2.Lerp(bend, right, part), part);
    }

    /// <summary>Bite by bite, each on its thread.</summary>
    public sealed class Threads(GiantFox giant, Nibbling pizza) : Tasting
    {
        public override bool IsOver => pizza.IsOver;
        public override Vector2 Nearest(Vector2 place) => pizza.Nearest(place);

        /// <summary>It hangs from the finger on its cheese, which hums higher and higher, until somebody has it.</summary>
        public override Thing? Take(Vector2 touched)
        {
            var piece = pizza.Take(touched);
            if (piece is not null) Alongside(Stretch(piece));
            return piece;
        }

        async Task Stretch(Thing piece)
        {
            var end = giant.pizza.Place;
            // Keeps the last place where the piece was shown, so the thread still has an end once
            // the piece is gone.
            var thread = new CheeseThread(giant.game, Layers.Controls - 2, () => end = piece.IsShown ? piece.Place : end);
            await Until(() => !piece.IsShown);
            await thread.Snap(giant.game.Guest.Mouth);
            giant.Splash();
        }

        public override async Task Give(Character friend, Vector2? near)
        {
            // Without a place the bite comes from the middle of the pizza; if there is none to
            // take, nothing happens.
            if (pizza.Take(near ?? giant.pizza.Place) is not { } piece) return;
            var thread = new CheeseThread(giant.game, Layers.Controls - 2, () => piece.Place);
            // Runs beside the tasting on a fixed delay, so Give returns when the friend has
            // finished and doesn't wait for the splash.
            Alongside(Snap());
            await friend.Taste(piece);

            async Task Snap()
            {
                await After(0.45f);
                await thread.Snap(giant.game.Guest.Mouth);
                giant.Splash();
            }
        }
    }
}
