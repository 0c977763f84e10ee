namespace Pipkin.Games.Breakfast.Omelette;

/// <summary>Butter melts, the egg sets, the omelette is tossed once and served.</summary>
sealed class OmeletteBaking(OmeletteGame game) : Panel<OmeletteGame>(game)
{
    static readonly Picture golden = Mains.OmeletteDone.Recoloured(Palette.Honey, Palette.Butter);

    Bit Lay(Picture picture, float x, float y, float turn) => new(Dish, picture, x, y, 105, order: 5) { Turn = turn, IsVisible = false };

    protected override async Task Steps()
    {
        var stove = new Stove(this, -350, -225) { Scale = new(1.15f) };
        var pan = new FryingPan(stove);
        var omelette = new Food(pan.Bottom, Mains.OmeletteRaw, 0, 0, 400, order: 4) { IsVisible = false, Looks = [Mains.OmeletteHalf] };
        foreach (var (x, y) in new[] { (-85, 2), (75, -14), (-5, 34) })
            _ = new Image(omelette, Pantry.HerbsStrewn, x, y, 80, order: 1) { LetsPressesThrough = true };
        var bowl = new Vessel(this, Ware.BowlGlass, 690, -260, 420);
        bowl.Fill(Pictures.BowlFillEgg, Pictures.BeatenEgg).Stand();
        var butterDish = new Item(this, Pantry.ButterDish, 330, -345, 330, order: 3);
        var butter = new Food(butterDish, Pantry.ButterPat, -4, 42, 150);
        var garnish = new Garnish(Dish, 105);
        Bit[] leaves = [Lay(Vegetables.ParsleyLeaf, -190, 50, 30), Lay(Vegetables.CherryTomatoHalf, 185, 20, -10), Lay(Vegetables.CherryTomatoHalf, 100, -30, 12)];
        var steam = new Particles(Dish, Sprays.Steam, y: 100, order: 6);
        var turner = new Turner(this, 175, -365);
        ComeLater(stove, bowl, butterDish, turner, Game.Brood);
        Stand(pipkin: 325, guest: 645);
        await Enter(stove, bowl, butterDish);
        await stove.TurnedOn();
        await butter.DroppedOn(pan).Saying(Voices.Butter);
        butterDish.Leave();
        await pan.Melt(butter);
        Game.Celebration.Burst(pan.Bottom.Place);
        await bowl.DroppedOn(pan).Saying(Voices.PourItIn);
        await bowl.PourInto(pan, Liquid.Thin(Palette.Butter), seconds: 0.9f);
        butter.FadeTo(0);                 // the egg has drunk it
        Alongside(omelette.Spread());
        bowl.Leave();
        await pan.Cook(omelette);
        Alongside(turner.Enter());
        await turner.Flips(pan, omelette, golden);
        Game.Pipkin.Cheer();
        Alongside(Fetch(620, -270));
        Alongside(KnockInside(omelette));
        omelette.Looks = [Mains.OmeletteDone];
        await pan.Cook(omelette);
        await turner.Lifts(pan, omelette, Dish, 0, 52, Voices.TimeToEat);
        await Fold();
        turner.Leave();
        await stove.TurnedOff();
        stove.Leave();
        await Present();
        var (isTouched, isLate) = (false, false);
        var hatching = LetOut();
        await Next(withCamera: true);
        isLate = true;
        await hatching;
        steam.Flows = false;

        async Task Fold()
        {
            await omelette.ScaleTo(new Vector2(1.1f, 0.4f), 0.15f, ease: Ease.In);
            omelette.Picture = Mains.OmeletteFolded;
            Play(Effects.Pop);
            steam.Flows = true;
            await omelette.ScaleTo(1, 0.4f, ease: Ease.Back);
        }

        async Task Present()
        {
            Stand(pipkin: -480, guest: 480);
            Dish.ScaleTo(1.5f, 0.8f);
            Dish.MoveTo(0, -210, 0.8f);
            await KnockInside(omelette);
        }

        // Each touch of the omelette lets one out. If there is none, they come by themselves.
        async Task LetOut()
        {
            const float patience = 1.2f;
            using var touches = Allow(omelette.Pressed().TakesBack(), () => { isTouched = true; });
            List<Task> hops = [];
            foreach (var leaf in leaves)
            {
                var latest = Game.Clock.Now + patience;
                await Until(() => isTouched || isLate || Game.Clock.Now >= latest);
                isTouched = false;
                Play(Effects.Pop);
                omelette.Squash();
                hops.Add(Hatch(leaf));
            }
            await Task.WhenAll(hops);
        }

        // Out it hops, and the child may lay it elsewhere.
        async Task Hatch(Bit leaf)
        {
            await leaf.JumpOut(omelette.Place);
            await garnish.Add(leaf);
        }
    }

    /// <summary>Somebody in there would like to come out.</summary>
    async Task KnockInside(Food omelette)
    {
        for (var knock = 0; knock < 3; knock++)
        {
            Play(Effects.KnockOnce, speed: 1.3f + 0.1f * knock);
            omelette.Punch(0.1f, 0.25f);
            Game.Guest.Glance(omelette.Place);
            await After(0.3f);
        }
    }
}
