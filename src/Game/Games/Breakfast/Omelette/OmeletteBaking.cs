namespace Pipkin.Games.Breakfast.Omelette;

/// <summary>Butter melts, the egg sets, the omelette is tossed once and served.</summary>
sealed class OmeletteBaking : Panel
{
    static readonly Picture golden = Mains.OmeletteDone.Recoloured(Palette.Honey, Palette.Butter);

    readonly Stove Stove;
    readonly FryingPan Pan;
    readonly Item ButterDish;
    readonly Turner Turner;
    readonly Food Butter, Omelette;
    readonly Vessel Bowl;
    readonly Garnish Garnish;
    readonly Bit[] Leaves;
    readonly Particles Steam;

    public OmeletteBaking(OmeletteGame game) : base(game)
    {
        Stove = new(this, -350, -225) { Scale = new(1.15f) };
        Pan = new(Stove);
        Omelette = new(Pan.Bottom, Mains.OmeletteRaw, 0, 0, 400, order: 4) { IsVisible = false, Looks = [Mains.OmeletteHalf] };
        foreach (var (x, y) in new[] { (-85, 2), (75, -14), (-5, 34) })
            _ = new Image(Omelette, Pantry.HerbsStrewn, x, y, 80, order: 1) { LetsPressesThrough = true };

        Bowl = new(this, Ware.BowlGlass, 690, -170, 420);
        Bowl.Holds(Pictures.BowlFillEgg, Pictures.BeatenEgg).Stand();
        ButterDish = new(this, Pantry.ButterDish, 330, -345, 330, order: 3);
        Butter = new(ButterDish, Pantry.ButterPat, -4, 42, 150);
        Garnish = new(Dish, 105);
        Leaves = [Lay(Vegetables.ParsleyLeaf, -190, 50, 30), Lay(Vegetables.CherryTomatoHalf, 185, 20, -10), Lay(Vegetables.CherryTomatoHalf, 100, -30, 12)];
        Steam = new(Dish, Sprays.Steam, y: 100, order: 6);
        Turner = new(this, 175, -365);
        ComeLater(Stove, Bowl, ButterDish, Turner);
    }

    Bit Lay(Picture picture, float x, float y, float turn) => new(Dish, picture, x, y, 105, order: 5) { Turn = turn, IsVisible = false };

    protected override async Task Steps()
    {
        Stand(pipkin: 250, guest: 570);
        await Enter(Stove, Bowl, ButterDish);
        await Stove.TurnedOn();
        await Butter.DroppedOn(Pan).Saying(Voices.Butter);
        Alongside(ButterDish.Leave());
        await Pan.Melt(Butter);
        Game.Celebration.Burst(Pan.Bottom.Place);
        await Bowl.DroppedOn(Pan).Saying(Voices.PourItIn);
        await Bowl.PourInto(Pan, Liquid.Thin(Palette.Butter), seconds: 0.9f);
        Alongside(Butter.FadeTo(0));                 // the egg has drunk it
        Alongside(Omelette.Spread());
        Alongside(Bowl.Leave());
        await Pan.Cook(Omelette);
        Alongside(Turner.Enter());
        await Turner.Flips(Pan, Omelette, golden);
        Game.Pipkin.Cheer();
        Alongside(Fetch(620, -270));
        Alongside(KnockInside(Omelette));
        Omelette.Looks = [Mains.OmeletteDone];
        await Pan.Cook(Omelette);
        await Turner.Lifts(Pan, Omelette, Dish, 0, 52, Voices.TimeToEat);
        await Fold();
        await Turner.Leave();
        await Stove.TurnedOff();
        await Stove.Leave();
        await Present();
        await Next(withCamera: true);
        Steam.Flows = false;
    }

    async Task Fold()
    {
        await Omelette.ScaleTo(new Vector2(1.1f, 0.4f), 0.15f, ease: Ease.In);
        Omelette.Picture = Mains.OmeletteFolded;
        Game.Play(Effects.Pop);
        Steam.Flows = true;
        await Omelette.ScaleTo(1, 0.4f, ease: Ease.Back);
    }

    async Task Present()
    {
        Stand(pipkin: -480, guest: 480);
        Alongside(Dish.ScaleTo(1.5f, 0.8f));
        Alongside(Dish.MoveTo(0, -210, 0.8f));
        await KnockInside(Omelette);
        await InARow(Leaves, 0.2f, leaf =>
        {
            Game.Play(Effects.Pop);
            Alongside(Omelette.Squash());
            Alongside(Hatch(leaf));
        });
    }

    /// <summary>Out it hops, and the child may lay it elsewhere.</summary>
    async Task Hatch(Bit leaf)
    {
        await leaf.JumpOut(Omelette.Place);
        await Garnish.Add(leaf);
    }

    /// <summary>Somebody in there would like to come out.</summary>
    async Task KnockInside(Food omelette)
    {
        for (var knock = 0; knock < 3; knock++)
        {
            Game.Speaker.Play(Effects.KnockOnce, speed: 1.3f + 0.1f * knock);
            Alongside(omelette.Punch(0.1f, 0.25f));
            Game.Guest.Glance(omelette.Place);
            await After(0.3f);
        }
    }
}
