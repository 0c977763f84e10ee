namespace Pipkin.Games.Breakfast.Omelette;

/// <summary>
/// A baby dragon is the fire, and holds the pan. Whoever lifts it makes him sneeze, and the omelette turns over; at the next sneeze it flies onto the
/// plate. Then he gets his lid on again. Somebody is in there, too.
/// </summary>
sealed class OmeletteBaking(OmeletteGame game) : Panel<OmeletteGame>(game)
{
    static readonly Picture golden = Mains.OmeletteDone.Recoloured(Palette.Honey, Palette.Butter);

    /// <summary>For his age he is very large, and friends keep an eye on him from both sides.</summary>
    protected internal override View View => View.Over;

    protected override async Task Steps()
    {
        var dragon = new Dragon(this, 30, -155);
        var pan = dragon.Pan;
        var omelette = new Food(pan.Bottom, Mains.OmeletteRaw, 0, 0, 440, order: 4) { IsVisible = false, Looks = [Mains.OmeletteHalf] };
        omelette.AddHerbs();
        var bowl = new Vessel(this, OmeletteGame.HalfEgg, 700, -260, 320);
        bowl.Fill(Pictures.BowlFillEgg, Pictures.BeatenEgg).Stand();
        var butterDish = new Item(this, Pantry.ButterDish, -745, -200, 330, order: 3);
        var butter = new Food(butterDish, Pantry.ButterPat, -4, 42, 150);
        var leaves = Prepare(Pictures.LeafBed, 0, 78, 640, order: 2);
        Image[] potatoes = [Prepare(Pictures.Potatoes, -188, -22, 185, order: 5), Prepare(Pictures.Potatoes, 188, -22, 185, order: 5)];
        var nestling = Prepare(Pictures.Chick, 75, 215, 130, order: 3);
        var landed = new HashSet<Bit>();
        List<Bit> hidden = [Hide(Vegetables.ParsleyLeaf, -45, 262), Hide(Vegetables.CherryTomatoHalf, 175, 205), Hide(Vegetables.CherryTomatoHalf, -175, 205)];
        var all = hidden.Count;
        var garnish = new Garnish(Dish, 138) { Ground = (new(0, 75), new(230, 110)), Lands = bit => { if (landed.Add(bit)) Alongside(Arrange(landed.Count)); } };
        var more = new Hatchery(Game, garnish);
        var steam = new Particles(Dish, Sprays.Steam, y: 150, order: 0);
        ComeLater(dragon, bowl, butterDish, Game.Brood);
        Stand(pipkin: -560, guest: 620);
        Alongside(Enter(bowl, butterDish));
        await dragon.Enter();
        await dragon.TurnedOn();
        await butter.DroppedOn(pan).Saying(Voices.Butter);
        butterDish.Leave();
        await pan.Melt(butter);
        Game.Celebration.Burst(pan.Bottom.Place);
        await bowl.DroppedOn(pan).Saying(Voices.PourItIn);
        await bowl.PourInto(pan, Liquid.Thin(Palette.Butter), seconds: 0.4f);
        butter.FadeTo(0);                 // the egg has drunk it
        Alongside(omelette.Spread());
        bowl.Leave();
        Alongside(Steal());
        await pan.Cook(omelette);
        await Any(OneOf<Thing>([pan, dragon], goodMove: pan).Pressed(), pan.PulledOut()).Saying(Voices.FlipIt).ShownAtOnce();
        pan.MoveTo(Vector2.Zero, 0.2f);             // from wherever it was lifted to
        Alongside(Blow(1));
        await pan.Toss(omelette, golden);
        Game.Pipkin.Cheer();
        Alongside(Fetch(650, -290, scale: 0.9f));
        await omelette.Become(Mains.OmeletteDone);
        await Any(OneOf<Thing>([dragon, pan], goodMove: dragon).Pressed(), omelette.DroppedOn(Dish)).Saying(Voices.OnThePlate).ShownAtOnce();
        Alongside(Blow(2));                          // another sneeze
        dragon.LetGo();
        omelette.Picture = Pictures.FoldedOmelette;     // it folds up in the air
        await omelette.JumpOnto(Dish, 0, 78, height: 330);
        Play(Effects.DropPlate);
        Dish.Order = 5;                              // it is what all this was for
        Dish.MoveTo(570, -270, 0.5f, scale: 1.3f);
        steam.Flows = true;
        omelette.Squash(0.2f, 0.5f);
        await dragon.TurnedOff();
        _ = new Image(dragon, Pictures.Peephole, 0, 95, 190, order: 1) { LetsPressesThrough = true };
        Play(Effects.Yawn, speed: 1.6f);             // good night, but he wants to see it, too
        dragon.Leave();
        await Present();
        Allow(OneOf(hidden).Pressed().Saying(Voices.PullIt).ShownAtOnce(), leaf => Alongside(HopOut(leaf)));
        Allow(OneOf<Thing>([omelette, Dish]).Pressed().TakesBack(), _ => Alongside(hidden is [var next, ..] ? HopOut(next) : Knock()));
        Allow(OneOf(hidden).LetGoOn(Dish).TakesBack(), leaf => hidden.Remove(leaf) ? garnish.Add(leaf) : Task.CompletedTask);     // just there
        await Until(() => garnish.Count >= all);     // by the child
        await Next(withCamera: true);
        foreach (var bit in garnish.Bits) bit.WhenTouched = null;      // now it is eaten
        steam.Flows = false;

        Image Prepare(Picture picture, float x, float y, float width, int order) => new(Dish, picture, x, y, width, order) { IsVisible = false };

        Bit Hide(Picture picture, float x, float y) => new(Dish, picture, x, y, 145, order: 1) { IsVisible = false };

        async Task Blow(int time)
        {
            Play(Effects.Sneeze, speed: 1.3f);
            dragon.Squash(0.15f * time);
            dragon.Breath = 1.2f + 0.8f * time;
            foreach (var friend in new[] { Game.Pipkin, Game.Guest }) friend.Hop(50 * time * time);
            await After(0.5f);
            dragon.Breath = 1;
        }

        // It smells so good. But a thief is always caught.
        async Task Steal()
        {
            var thief = Game.Guest;
            await thief.Left.Poke(pan.Place + new Vector2(210, 40), 0.7f);
            dragon.Breath = 1.8f;
            Play(Effects.Squeak, speed: 1.4f);
            thief.OpenMouth(0.9f);
            Alongside(thief.Left.DrawBack(0.15f));
            await thief.Shake(14, 0.5f);
            dragon.Breath = 1;
        }

        // Somebody in there would like to come out.
        async Task Present()
        {
            Look(View.Closer);
            Dish.ScaleTo(1.85f, 0.5f);
            Dish.MoveTo(0, -250, 0.5f);
            foreach (var leaf in hidden)
            {
                Play(Effects.KnockOnce, speed: 1.3f);
                omelette.Punch(0.1f, 0.25f);
                await After(0.08f);
                Alongside(leaf.PopUp());
            }
        }

        // With each of them comes more, until the plate is full. At last somebody looks out who has wanted to come out all the time.
        async Task Arrange(int count)
        {
            if (count == 1) await leaves.PopUp();
            else if (count == 2) await InARow(potatoes, 0.1f, static heap => heap.PopUp());
            else if (count == all)
            {
                Play(Effects.Burp);
                omelette.Squash(0.3f, 0.8f);
                _ = new Image(nestling, Vegetables.CherryTomatoHalf, 0, 62, 92, order: 1);
                Game.Nestling = nestling;
                Play(Effects.Squeak, speed: 1.8f);
                await nestling.PopUp();
            }
        }

        async Task Knock()
        {
            omelette.Squash(0.15f);
            var bit = await more.Hatch(Game.Loop.Pointer.Place);
            bit.WhenTouched = () => Alongside(Knock());
        }

        // Off one head, and off the other one, as a ball: everybody wears an eggshell or has ears.
        async Task HopOut(Bit leaf)
        {
            hidden.Remove(leaf);
            Play(Effects.Pop);
            omelette.Squash(0.1f * (all - hidden.Count), 0.6f);      // the fewer are in there, the softer it is
            leaf.Order = 5;
            var place = leaf.Position;
            Character[] heads = place.X > 0 ? [Game.Guest, Game.Pipkin] : [Game.Pipkin, Game.Guest];
            foreach (var friend in heads[..Math.Min(all - hidden.Count, heads.Length)])
            {
                await leaf.JumpTo(Dish.ToLocal(friend.ToScene(0, 0.95f * friend.Extent.Y)), 60, 0.25f, turn: leaf.Turn + 360);
                Play(Effects.Boing, speed: 1.2f);
                friend.Squash(0.15f);
            }
            await leaf.JumpTo(place - new Vector2(0, 90), 130, 0.3f, turn: 0);
            await garnish.Add(leaf);
            leaf.WhenTouched = () => Alongside(Knock());
        }
    }
}
