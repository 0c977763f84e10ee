namespace Pipkin.Games.Breakfast.Omelette;

/// <summary>
/// Out of the largest egg in the stove hatches a very small dragon, who is the fire. Whoever tickles him makes him sneeze: the omelette turns
/// over, and with the next sneeze it is on the plate. Somebody is in there, too.
/// </summary>
sealed class OmeletteBaking(OmeletteGame game) : Panel<OmeletteGame>(game)
{
    static readonly Picture golden = Mains.OmeletteDone.Recoloured(Palette.Honey, Palette.Butter);

    protected override async Task Steps()
    {
        var stove = new Stove(this, -350, -225) { Scale = new(1.15f), Bar = 600 };
        var dragon = (Image)stove.Switch;
        dragon.Scale = new(1.7f);
        var pan = new FryingPan(stove);
        var omelette = new Food(pan.Bottom, Mains.OmeletteRaw, 0, 0, 400, order: 4) { IsVisible = false, Looks = [Mains.OmeletteHalf] };
        omelette.AddHerbs();
        var bowl = new Vessel(this, Ware.BowlGlass, 690, -260, 420);
        bowl.Fill(Pictures.BowlFillEgg, Pictures.BeatenEgg).Stand();
        var butterDish = new Item(this, Pantry.ButterDish, 330, -345, 330, order: 3);
        var butter = new Food(butterDish, Pantry.ButterPat, -4, 42, 150);
        var garnish = new Garnish(Dish, 105);
        List<Bit> hidden = [Hide(Vegetables.ParsleyLeaf, -125, 118), Hide(Vegetables.CherryTomatoHalf, 5, 142), Hide(Vegetables.CherryTomatoHalf, 128, 112)];
        var all = hidden.Count;
        var steam = new Particles(Dish, Sprays.Steam, y: 100, order: 6);
        ComeLater(stove, bowl, butterDish, Game.Brood);
        Stand(pipkin: 325, guest: 645);
        await Enter(stove, bowl, butterDish);
        await stove.TurnedOn();
        dragon.Picture = Pictures.Dragon;
        Play(Effects.EggCrack);
        Play(Effects.Squeak);
        dragon.Squash(0.2f);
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
        await Tickled().Saying(Voices.FlipIt);
        Alongside(Sneeze(2));
        await pan.Toss(omelette, golden);
        Game.Pipkin.Cheer();
        Alongside(Fetch(620, -270));
        await omelette.Become(Mains.OmeletteDone);
        var isCarried = await Any(Tickled(), omelette.DroppedOn(Dish)).Saying(Voices.OnThePlate) == omelette;
        if (!isCarried) Alongside(Sneeze(3));
        omelette.PutOn(Dish);
        omelette.IsOnTop = true;
        await omelette.JumpTo(new(0, 52), isCarried ? 40 : 330, isCarried ? 0.3f : 0.7f, turn: isCarried ? 0 : -720);
        (omelette.IsOnTop, omelette.Turn) = (false, 0);
        Play(Effects.DropPlate);
        await Fold();
        await stove.TurnedOff();
        dragon.Picture = Pictures.DragonEgg;         // good night
        Play(Effects.Yawn, speed: 1.6f);
        stove.Leave();
        await Present();
        Allow(OneOf(hidden).Pressed().Saying(Voices.PullIt).ShownFirst(() => hidden.Count > 0), leaf => Alongside(HopOut(leaf)));
        Allow(OneOf(hidden).LetGoOn(Dish).TakesBack(), leaf => hidden.Remove(leaf) ? garnish.Add(leaf) : Task.CompletedTask);     // just there
        await Next(withCamera: true);
        foreach (var leaf in hidden.ToArray()) Alongside(HopOut(leaf));
        await Until(() => garnish.Count == all);
        steam.Flows = false;

        Bit Hide(Picture picture, float x, float y) => new(Dish, picture, x, y, 115, order: 1) { IsVisible = false };

        Invitation<Thing> Tickled() => OneOf<Thing>([dragon, stove, pan], goodMove: dragon).Pressed();

        // Each one is larger than the one before.
        async Task Sneeze(float strength)
        {
            Play(Effects.Sneeze, speed: 2 - 0.3f * strength);
            dragon.Squash(0.1f * strength);
            stove.Heat = strength;
            foreach (var friend in new[] { Game.Pipkin, Game.Guest }) friend.Hop(20 * strength);
            await After(0.4f);
            stove.Heat = 1;
        }

        async Task Fold()
        {
            await omelette.ScaleTo(new Vector2(1.1f, 0.4f), 0.15f, ease: Ease.In);
            omelette.Picture = Mains.OmeletteFolded;
            Play(Effects.Pop);
            steam.Flows = true;
            await omelette.ScaleTo(1, 0.4f, ease: Ease.Back);
        }

        // Somebody in there would like to come out.
        async Task Present()
        {
            Stand(pipkin: -480, guest: 480);
            Dish.ScaleTo(1.5f, 0.8f);
            Dish.MoveTo(0, -210, 0.8f);
            foreach (var leaf in hidden)
            {
                Play(Effects.KnockOnce, speed: 1.3f);
                omelette.Punch(0.1f, 0.25f);
                await After(0.3f);
                Alongside(leaf.PopUp());
            }
        }

        async Task HopOut(Bit leaf)
        {
            hidden.Remove(leaf);
            Play(Effects.Pop);
            omelette.Squash();
            leaf.Order = 5;
            await leaf.JumpTo(new(1.6f * leaf.Position.X, leaf.Position.Y - 110), 130, 0.45f, turn: 360);
            await garnish.Add(leaf);
        }
    }
}
