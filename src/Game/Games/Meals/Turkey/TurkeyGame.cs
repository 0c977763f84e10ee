namespace Pipkin.Games.Meals.Turkey;

/// <summary>A turkey is stuffed and oiled, roasted, and served with all that goes with it.</summary>
public sealed class TurkeyGame : Game
{
    public TurkeyGame(App app) : base(app, Backgrounds.KitchenPeach, Faces.Fox, Vessels.PlatterTeal, 880)
    {
        Chicken = new(Dish, Mains.ChickenWhole, 0, 170, 600, order: 5) { Opening = new(150, 140) };
        Bones = [Bone(167, 105, 38), Bone(130, -140, -12)];

        Image Bone(float x, float y, float turn) => new(Chicken, Mains.Bone, x, y, 252, order: -1) { Turn = turn, LetsPressesThrough = true };
    }

    public Food Chicken { get; }
    /// <summary>In its legs, the upper one first. Nobody bites into these.</summary>
    internal Image[] Bones { get; }
    /// <summary>Plays hide-and-seek at this table.</summary>
    internal Runaway? Pea { get; set; }
    protected internal override Picture[] Wrapping => [Mains.Bone];
    public override string EventName => "Turkey";
    protected override Panel[] LayTables() => [new Stuffing(this), new TurkeyBaking(this), new TurkeyTopping(this)];
    protected override Tasting Taste(Thing treat) => new Feast(this, Tasting.Of(treat, Crumb));

    protected override void Touched(Thing? thing, Vector2 place)
    {
        base.Touched(thing, place);
        Pea?.Call();
    }

    protected override void Answered(Offer offer)
    {
        base.Answered(offer);
        Pea?.Call();
    }

    /// <summary>Where a leg has been eaten, its bone drops onto the plate. Below all lies the pea, when nobody looks for it any more.</summary>
    sealed class Feast(TurkeyGame game, Tasting turkey) : Tasting
    {
        readonly List<Image> held = [.. game.Bones];
        readonly Places plate = new(game.Dish, (-60, 0), (70, 40));
        Image? pea = new(game.Dish, Vegetables.Pea, -10, 95, 60, order: 1) { LetsPressesThrough = true };

        public override bool IsOver => turkey.IsOver;

        public override async Task Give(Character friend, Vector2? near)
        {
            var bite = turkey.Give(friend, near);
            foreach (var bone in held.Where(bone => !game.Chicken.Parent!.Covers(bone.Place)).ToArray())
            {
                held.Remove(bone);
                bone.TurnTo(bone.Turn / 2, 0.3f);
                bone.MoveTo(plate.Next(), 0.3f, ease: Ease.In);
            }
            if (pea is not null && !game.Chicken.Parent!.Covers(pea.Place)) Alongside(GiveUp());
            await bite;
        }

        /// <summary>The fox yawns, and it jumps in by itself.</summary>
        async Task GiveUp()
        {
            var last = pea!;
            pea = null;
            await last.Hop();
            game.Play(Effects.Yawn);
            await game.Guest.Swallow(last, 260, 0.9f);
            game.Guest.Cheer();
        }
    }
}
