namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>One vegetable after the other hops onto the board. The last cut is too much for the cat: her claws come, too.</summary>
sealed class Cutting(PastaGame game) : Panel<PastaGame>(game)
{
    /// <summary>In the order in which they are cut, and later fried.</summary>
    internal static readonly Cuttable[] Kinds = [Cuttable.Tomato, Cuttable.Onion, Cuttable.Cucumber, Cuttable.Capsicum];
    static readonly Vector2 eye = new(54, 4);

    protected override async Task Steps()
    {
        var basket = new Vessel(this, Ware.Basket, -690, -215, 500);
        Food[] vegetables = [.. Kinds.Select((kind, i) =>
            new Food(basket.Inside, kind.Whole, 90 * (i - 1.5f), 80 + 30 * (i % 2), 0.95f * kind.Width, order: 10 - i) { Looks = kind.Looks })];
        var board = new KnifeBoard(this, -190, -330, 560, knifeX: 225, knifeY: -270);
        Vessel[] bowls = [.. Kinds.Select((_, i) => new Vessel(this, Ware.SmallBowlWhite, 530 + 280 * (i % 2), i < 2 ? -150 : -360, 260))];
        Stand(pipkin: -420, guest: 220);
        foreach (var (i, kind) in Kinds.Index())
        {
            var food = vegetables[i];
            await board.Cuts(food, bowls[i], kind.Name, each: () => Cut(food), comes: true);
        }
        Cheer(board);
        basket.Leave();
        board.MakeRoomFor(bowls);
        await Next();

        // With every cut her paw comes nearer.
        void Cut(Food food)
        {
            var (place, arm) = (food.Place, Game.Guest.ArmTowards(food.Place));
            Game.Guest.OpenMouth(0.8f);
            Alongside(arm.Poke(place + new Vector2(60, 60)));
            if (food.Part < 1) return;
            Alongside(Slash(place, arm));
            if (food == vegetables[1]) Alongside(GiveMonocle(place));
        }
    }

    async Task Slash(Vector2 place, Arm arm)
    {
        Play(Effects.Slice);
        var marks = new Image(this, Pictures.ClawMarks, width: 260, order: Layers.Controls)
        {
            Position = ToLocal(place), LetsPressesThrough = true, Scale = new(0.6f),
        };
        marks.ScaleTo(1.1f, 0.15f);
        await marks.FadeTo(0, 0.25f, delay: 0.2f);
        marks.Remove();
        Alongside(arm.DrawBack(0.2f));
    }

    /// <summary>One ring of the onion is just right for her eye.</summary>
    async Task GiveMonocle(Vector2 from)
    {
        var cat = Game.Guest;
        var ring = new Image(cat, Art.Vegetables.OnionRing, width: 96, order: 2)
        {
            Position = cat.ToLocal(from), LetsPressesThrough = true, IsOnTop = true,
        };
        await ring.JumpTo(eye, 200, 0.8f, turn: -400);
        ring.IsOnTop = false;
        Play(Effects.Boing);
        cat.Cheer();
    }
}
