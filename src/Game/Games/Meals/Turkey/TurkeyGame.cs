namespace Pipkin.Games.Meals.Turkey;

/// <summary>A turkey is stuffed and oiled, roasted, and served with all that goes with it.</summary>
public sealed class TurkeyGame : Game
{
    int bounces;

    public TurkeyGame(App app) : base(app, Backgrounds.KitchenSunset, Faces.Fox, Vessels.PlatterTeal, 880)
    {
        Chicken = new(Dish, Mains.ChickenWhole, 0, 170, 600, order: 5) { Opening = new(150, 140) };
        Bones = LegsOf(Chicken);
    }

    static Image[] LegsOf(Image turkey)
    {
        return [Bone(167, 105, 38), Bone(130, -140, -12)];
        Image Bone(float x, float y, float turn) => new(turkey, Mains.Bone, x, y, 252, order: -1) { Turn = turn, LetsPressesThrough = true };
    }

    public Food Chicken { get; }
    /// <summary>In its legs, the upper one first. Nobody bites into these.</summary>
    internal Image[] Bones { get; }
    protected internal override Picture[] Wrapping => [Mains.Bone];
    protected internal override int PartySide => -1;
    public override string EventName => "Turkey";
    protected override Panel[] LayTables() => [new Stuffing(this), new TurkeyBaking(this), new TurkeyTopping(this)];

    /// <summary>A pumpkin, fast asleep. Its nose is held until it wakes and trumpets.</summary>
    protected internal override Hearth Hearth { get; } = new(Pictures.Stove, Pictures.StoveGlowing)
    {
        Fire = Palette.Orange, Knob = Pictures.Nose, On = 0,
        Lit = static pumpkin => OneOf([pumpkin.Switch, pumpkin]).HeldFor(0.6f, filling: part =>
        {
            pumpkin.Glow.Opacity = part;
            pumpkin.Switch.Scale = new(1 - 0.4f * part, 1 + 0.3f * part);
        }, doing: isPinched =>
        {
            pumpkin.Play(isPinched ? Effects.Sniff : Effects.NoseTrumpet);
            if (!isPinched) pumpkin.Switch.ScaleTo(1, 0.4f, ease: Ease.Bounce);
        }, round: new(0.01f)),
    };

    /// <summary>Onto that bouncy castle it falls, and off it.</summary>
    protected internal override async Task Deliver(Bit piece, Vector2 place, float seconds)
    {
        const float half = 0.3f;
        await piece.JumpTo(Dish.ToLocal(Chicken.ToScene(MathF.Sign(place.X) * 110, 0.8f * Chicken.Extent.Y)), 20, half);
        Play(Effects.Boing, speed: 1 + 0.1f * (++bounces % 5));
        Chicken.SquashDown(0.1f, 0.4f);
        await piece.JumpTo(place, 170, half, turn: piece.Turn - MathF.Sign(place.X) * 360);
        piece.Turn += MathF.Sign(place.X) * 360;
    }

    protected override Tasting Taste(Thing treat) => new Feast(this, Tasting.Of(treat, Crumb));

    protected internal override int AtOnce => 2;

    /// <summary>It comes off a bouncy castle.</summary>
    protected internal override Task HandOver(Thing mouthful, Character friend) => mouthful.BounceTo(friend);

    /// <summary>Below all lay the pea. The fox has given up and yawns, and it jumps in by itself. Hiccup! It is out again, and was the valve: a new turkey is pumped up.</summary>
    protected internal override async Task LastBite()
    {
        var pea = new Image(this, Vegetables.Pea, width: 130, order: Layers.Controls - 2) { Position = Dish.ToScene(0, 48) };
        await pea.PopUp();
        Play(Effects.Yawn);
        Guest.OpenMouth(1);
        await pea.JumpTo(Guest.Mouth, 260, 0.6f, turn: -360);
        pea.IsVisible = false;
        Guest.HoldBreath(0.35f);
        await After(0.35f);
        Play(Effects.Hiccup);
        Guest.OpenMouth(0.5f);
        Guest.Hop(60, 0.35f);
        pea.IsVisible = true;
        await pea.JumpTo(Dish.ToScene(0, 48), 260, 0.45f, turn: 0);
        foreach (var bone in Bones) bone.ScaleTo(0);
        var another = new Image(Dish, Mains.ChickenWholeRoasted, 0, 170, Chicken.Width, order: 9) { Scale = Vector2.Zero };
        LegsOf(another);
        const int puffs = 4;
        for (var puff = 1; puff <= puffs; puff++)
        {
            Play(Effects.DeepBreath, speed: 1 + 0.15f * puff);
            Friends[puff % 2].SquashDown(0.2f, 0.4f);
            another.Position = new(0, 170f * puff / puffs);
            pea.MoveTo(Dish.ToScene(-60, 80 + 300f * puff / puffs), 0.25f, ease: Ease.Back);
            await another.ScaleTo(puff / (float)puffs, 0.25f, ease: Ease.Back);
        }
        Play(Effects.Boing);
        another.SquashDown(0.15f, 0.6f);
        pea.Hop(120);
    }

    /// <summary>Where a leg has been eaten, its bone drops onto the plate.</summary>
    sealed class Feast(TurkeyGame game, Tasting turkey) : Tasting
    {
        readonly List<Image> held = [.. game.Bones];
        readonly Places plate = new(game.Dish, (-112, -38), (112, -38));

        public override bool IsOver => turkey.IsOver;

        public override async Task Give(Character friend, Vector2? near)
        {
            var bite = turkey.Give(friend, near);
            foreach (var bone in held.Where(bone => !game.Chicken.Parent!.Covers(bone.Place)).ToArray())
            {
                held.Remove(bone);
                var place = plate.Next();
                bone.TurnTo(0.17f * place.X, 0.3f);
                bone.MoveTo(place, 0.3f, ease: Ease.In);
            }
            await bite;
        }
    }
}
