namespace Pipkin.Games.Meals.Turkey;

/// <summary>A turkey is stuffed and buttered, roasted, and served with all that goes with it.</summary>
public sealed class TurkeyGame : Game
{
    static readonly Picture[] eggs = [Pictures.PeacockPie, Pictures.PumpkinCake, Pictures.GreatAcorn];
    Castle? castle;
    Runner? runner;

    public TurkeyGame(App app) : base(app, Backgrounds.AutumnOrchard, Faces.Elephant, Vessels.PlatterTeal, 880)
    {
        Chicken = new(Dish, Mains.ChickenWhole, 0, 170, 600, order: 5) { Opening = new(160, 215) };
        Bones = LegsOf(Chicken);
        _ = new Onlooker(Wall!, Pictures.Hedgehog, -440, 62, 125, Effects.Squeak);
    }

    static Image[] LegsOf(Image turkey)
    {
        return [Bone(167, 105, 38), Bone(130, -140, -12)];
        Image Bone(float x, float y, float turn) => new(turkey, Mains.Bone, x, y, 252, order: -1) { Turn = turn, LetsPressesThrough = true };
    }

    public Food Chicken { get; }
    /// <summary>In its legs, the upper one first. Nobody bites into these.</summary>
    internal Image[] Bones { get; }
    protected internal override Picture[] Wrapping => [Mains.Bone, Pictures.LastPea];
    public override string EventName => "Turkey";
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Red);
    protected internal override Picture? Herald => Pictures.Squirrel;
    protected override Panel[] LayTables() => [new Stuffing(this), new TurkeyBaking(this), new TurkeyTopping(this)];

    /// <summary>A pumpkin as high as the room, fast asleep. Whoever presses its nose wakes it, and there is fire in its mouth.</summary>
    protected internal override Hearth Hearth { get; } = new(Pictures.Pumpkin, Pictures.PumpkinAwake)
    {
        Knob = Pictures.Nose, On = 0, Seat = (0, 80, 150), Flames = (Pictures.Fire, Pictures.Fire),
        Lit = static pumpkin => OneOf<Thing>([pumpkin.Switch, pumpkin]).Pressed(),
    };

    protected override Tasting Taste(Thing treat) => new Feast(this, Tasting.Of(Dish, Crumb));

    /// <summary>There has to be much air above it.</summary>
    protected override View PartyView { get; } = new(-190, new(1.3f), 1);

    /// <summary>It is full, and so is everybody's heart: once more onto the bouncy castle!</summary>
    protected override Task Finale()
    {
        Treat = castle = new(this);
        Play(Effects.Whee);
        return Task.CompletedTask;
    }

    protected internal override int AtOnce => 3;

    /// <summary>Nothing but bones is left of it. But with these the nest gets up and runs away, and everybody with it.</summary>
    protected internal override Task LastBite() => (runner = new(this, castle!)).GetUp();

    /// <summary>It lays a pie that is a peacock, then a cake, and an acorn of caramel like Pipkin's. In each sits the pea that nobody has caught, and has eaten most.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        runner!.Lay();
        var dish = ServeHot(eggs.InTurn(time), 0, ground: -345, high: 800, order: 4);
        _ = new Image(dish, Pictures.LastPea, 20, -48, 330 + 40 * Math.Min(time, 3), order: -1);
        return dish;
    }

    /// <summary>Whoever is hungry comes down for it. Where a leg has been eaten, its bone drops into the nest.</summary>
    sealed class Feast(TurkeyGame game, Tasting turkey) : Tasting
    {
        readonly List<Image> held = [.. game.Bones];
        readonly Places nest = new(game.Dish, (-112, 25), (112, 25));

        public override bool IsOver => turkey.IsOver;

        public override async Task Shown(Thing hand)
        {
            await hand.MoveTo(game.Dish.ToScene(0, 150), 0.2f);
            game.castle!.IsHeld = true;
            await hand.MoveTo(game.Dish.ToScene(0, 60), 0.9f);
            game.castle.IsHeld = false;
            await hand.MoveTo(game.Dish.ToScene(60, 250), 0.3f);
            await Give(game.Guest, near: null);
        }

        public override async Task Give(Character friend, Vector2? near)
        {
            await game.castle!.Fetch(friend);
            var bite = turkey.Give(friend, near);
            foreach (var bone in held.Where(bone => !game.Chicken.Parent!.Covers(bone.Place)).ToArray())
            {
                held.Remove(bone);
                var place = nest.Next();
                bone.TurnTo(0.17f * place.X, 0.3f);
                bone.MoveTo(place, 0.3f, ease: Ease.In);
            }
            await bite;
        }
    }
}
