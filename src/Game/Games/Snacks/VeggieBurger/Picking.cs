/*
 * Runs four rounds of pulling a vegetable out of one and the same hole, then moves on. In each
 * round Steps makes the vegetable and its leaves, and the inner Rise turns the progress of the
 * pull, 0 to 1, into their height and the lean of the row. ComeOut then carries the vegetable to
 * its basket while the next round already begins. The three friends are borrowed from the game,
 * and TidyUp puts them back.
 */
namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>Four vegetables sit in the earth, each as large as a bear. A finger pulls, and so does everybody else: behind each one the row is longer.</summary>
sealed class Picking : Panel<VeggieBurgerGame>
{
    const float Deep = -330, Free = -40, Lean = 17;
    static readonly Picture[] kinds = [Vegetables.CapsicumYellow, Vegetables.Onion, Vegetables.Tomato, Vegetables.Cucumber];
    static readonly Vector2 hole = new(600, Deep);
    static readonly Vector2[] up = [new(0, -60), new(0, 20), new(0, 100), new(0, 180), new(0, 250)];
    readonly Vessel[] baskets;
    readonly Around pull;

    public Picking(VeggieBurgerGame game) : base(game)
    {
        _ = new Image(this, Pictures.Beds, 0, -292, 1920, order: -3) { IsFixed = true };
        // Basket i belongs to kind i, and Steps counts on that order. They stand at x -810, -565,
        // -320 and -75, left of the hole.
        baskets = [.. kinds.Select((kind, i) => BasketFor(kind, 245 * i - 810))];
        pull = new(this, 0, new(380, 330), order: 8) { Position = new(hole.X, -160), IsFixed = true };
        _ = new Image(this, Pantry.CocoaHeap, hole.X, -475, 760, order: 6) { LetsPressesThrough = true };
    }

    Vessel BasketFor(Picture vegetable, float x)
    {
        var basket = new Vessel(this, Ware.Basket, x, -330, 270, order: 3) { IsVisible = false };
        _ = new Image(basket, Interface.SlotRound, 0, -62, 128, order: 2);
        _ = new Image(basket, vegetable, 0, -62, 84, order: 3);
        return basket;
    }

    protected override async Task Steps()
    {
        Character[] row = [Game.Pipkin, Game.Guest, Game.Frog];
        foreach (var (i, friend) in row.Index())
        {
            friend.PutOn(this, 160 - 300 * i, 110);
            (friend.Order, friend.IsVisible) = (-2, true);
        }
        (Game.Frog.Scale, Game.Frog.Position) = (new(1.7f), new(-440, 85));
        Game.Guest.Sleep();                          // he pulls all the same
        Alongside(Enter(baskets));
        var flights = new List<Task>();
        foreach (var (i, kind) in kinds.Index())
        {
            var food = new Image(this, kind, hole.X, Deep - 500, kind.WidthIn(560), order: 5) { LetsPressesThrough = true };
            if (kind == Vegetables.Cucumber) food.Turn = 90;
            var leaves = new Image(this, Vegetables.Spinach, hole.X, Deep - 300, 330, order: 4) { LetsPressesThrough = true };
            Rise(0);
            Play(Effects.Pop, speed: 0.7f);
            // He holds on to the leaves, and everybody else to whoever is before him.
            Alongside(Game.Pipkin.Right.Poke(leaves.Place - new Vector2(90, 0)));
            // Pairs of neighbours, as many as the round's index: none in the first round, the
            // guest behind Pipkin in the second, the frog behind the guest too from the third.
            // There are only two pairs, so the fourth round adds nobody.
            foreach (var (before, behind) in row.Zip(row.Skip(1)).Take(i)) Alongside(behind.Right.Poke(before.Place - new Vector2(100, 115)));
            // Whichever comes first ends the pull: tracing the way up, rubbing for 320, or a mere
            // press. The first two drive Rise as they go.
            await Any(pull.Traced(pull, up, Rise), pull.RubbedOn(pull, 320, Rise).TakesBack(), pull.Pressed().TakesBack())
                .Saying(Voices.PullIt).Quietly(i > 0).ShownAtOnce(i == 0);
            // Kept instead of awaited, so that the next vegetable can be pulled while this one
            // still flies.
            flights.Add(ComeOut(food, leaves, baskets[i]));

            // It grows longer before it lets go.
            void Rise(float part)
            {
                // Half pulled, y is -185 and the row leans 8.5 degrees. The cucumber lies turned
                // by 90, so its width is what stands upright, and the leaves sit on half of that.
                var y = float.Lerp(Deep, Free, part);
                (food.Position, leaves.Position) = (new(hole.X, y), new(hole.X, y + 0.5f * (kind == Vegetables.Cucumber ? food.Width : food.Height) + 70));
                foreach (var friend in row.Take(i + 1)) friend.Turn = Lean * part;
            }

            async Task ComeOut(Image food, Image leaves, Vessel basket)
            {
                Play(Effects.ToasterPop);
                Play(Effects.Whee, speed: 0.9f + 0.1f * i);
                Game.Celebration.Burst(new(hole.X, -300), 20);
                // Only hidden for now, since their picture and place are still read for the
                // spikes.
                leaves.IsVisible = false;
                Alongside(Passing(new Spiked(Game.Guest, leaves.Picture, i)).FlyFrom(leaves.Place));
                foreach (var friend in row.Take(i + 1))
                {
                    friend.TurnTo(0, 0.4f, ease: Ease.Back);
                    friend.Hop(50 + 25 * i, 0.4f);
                }
                // It changes over to the basket first, as the jump's goal is measured in there.
                food.PutOn(basket.Inside);
                food.ScaleTo(food.Scale * 190 / 560, 0.5f);
                await food.JumpTo(new(0, 70), 420, 0.5f, turn: food.Turn + 360);
                leaves.Remove();
                Play(Effects.DropSoft);
                Cheer(basket);
            }
        }
        // The last vegetables may still be in the air, and the panel mustn't go on before they
        // have landed.
        await Task.WhenAll(flights);
        foreach (var friend in row) friend.LayDownPaws();
        await Next();
    }

    protected internal override void TidyUp()
    {
        Game.Pipkin.ComeBack(Game, 480);
        Game.Guest.ComeBack(Game, 780);
        // The frog was made 1.7 times as large and set behind, so its scale and order are put back
        // as well.
        Game.Frog.PutOn(Game, VeggieBurgerGame.AtFence.X, VeggieBurgerGame.AtFence.Y);
        (Game.Frog.Scale, Game.Frog.Order) = (Vector2.One, Layers.Backdrop + 1);
    }
}
