namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>
/// Each of them has a balloon, and a third one, all mouth, is for the batter. What hangs in the sky is pulled down, shoots up, and falls into it: it swells, and all are
/// higher and nearer to the moon. The last things float by in a row, and burst under the finger. Then it is blown up, the wind stirs the batter, and nobody
/// looks where they are going. Bump! The fox's scarf slips over his eyes.
/// </summary>
sealed class Climbing(CheesePancakeGame game) : Panel<CheesePancakeGame>(game)
{
    const float Ground = -340, Step = 18;                         // of the valley, before they climb, and how much lower it is each time
    const float Far = 0.45f, Near = 0.75f;                        // how large the moon is at first, and before the last climb
    const float Flat = 0.85f, Swollen = 0.025f, Sky = 760;        // how large the balloon is, and how much larger with each thing; where nobody sees them
    const float Aside = 270;                                      // the middle, left and right by turns: what comes isn't in the way of what flies
    static readonly Vector2 moon = new(410, 390), middle = new(0, -275);
    static readonly MixingTool[] mixersAloft =
        [new(Pictures.StarWhisk, 190, Loops.Whisk), new(Pictures.Propeller, 200, Loops.MixerMotor, Pictures.PropellerSpin), new(Pictures.MoonSpoon, 200, Loops.Stir)];
    int risen;

    protected internal override View View => CheesePancakeGame.Beside;

    protected override async Task Steps()
    {
        var bowl = new Vessel(this, CheesePancakeGame.Balloon, middle.X, middle.Y, 590, order: 2) { HasShadow = false, IsLoose = false, Scale = new(Flat) };
        var eyes = new Eyes(bowl);
        var dusk = Passing(new Image(Game, Pictures.Dusk, width: 1920, order: Layers.Backdrop) { IsFixed = true });
        var valley = Passing(Game.LayValley(Ground));
        Portion[] things = [.. new[] { Ingredient.Flour, Ingredient.LittleWater, Ingredient.BakingPowder, Ingredient.Egg, Ingredient.Egg }
            .Select((kind, i) => Hang(kind, i % 2 == 0 ? -Aside : Aside, foot: -125, size: 1.25f))];
        Portion[] row = [.. new[] { Ingredient.Cream, Ingredient.Oil, Ingredient.Salt, Ingredient.Herbs }
            .Select((kind, i) => Hang(kind, 220 * (i - 1.5f), foot: -40 + 8 * (i % 2), size: 1.2f))];
        Content[] looks = [bowl.Fill(Vessels.BowlFillHalfMixed), bowl.Fill(Vessels.BowlFillBatter)];
        looks[1].AddHerbs();
        var mixers = new MixerGrid(this, Game, mixersAloft, TrayLook.Held(Garden.Balloon, 180, mixersAloft.Length, y: -185, size: 150, open: new(0, 330))) { Drive = Fly };
        ComeLater([bowl, .. things, .. row]);
        Stand(pipkin: -625, guest: 700);
        Game.Fly(-235);
        Game.OfferMoon();
        Alongside(Game.Guest.Enter());
        (Game.Moon.Position, Game.Moon.Scale) = (moon, new(Far));
        Alongside(things[0].DropIn());
        await bowl.PopUp();
        await Each(things, left => Pulled(OneOf([left[0]])).Saying(left.Count == things.Length ? Voices.PullIt : left[0].Kind.Name), Shoot);
        foreach (var thing in row) Alongside(thing.DropIn());
        await Each(row, left => OneOf(left).Played().Saying(left[0].Kind.Name), Burst);
        Stand(pipkin: -500, guest: 545);             // all want to see that
        await mixers.Mix(bowl, Pantry.MilkSplash, looks);
        await Next(bowl);

        Invitation<Portion> Pulled(Choice<Portion> next) => Any(next.Flung(new(0, -150)), next.DroppedOn(bowl).TakesBack(), next.MeantBy(bowl).TakesBack());

        // Each on its own balloon.
        Portion Hang(Ingredient kind, float x, float foot, float size)
        {
            var thing = Portion.Standing(this, kind, bowl, x, foot, size * kind.Width);
            thing.HasShadow = false;
            _ = new Image(thing, Garden.Balloon, 0, thing.Extent.Y + 45 * size, 160 * size, order: -1);
            return thing;
        }

        // It was on a rubber band, it seems: up out of sight, a moment's silence, and down it comes.
        async Task Shoot(Portion thing)
        {
            using var errand = new Errand(thing, bowl);
            thing.IsOnTop = true;
            thing.NameAloud();
            Play(Effects.Whee, speed: 1 + 0.1f * risen);
            var next = Array.IndexOf(things, thing) + 1;
            if (next < things.Length) Alongside(things[next].DropIn());
            await thing.MoveTo(thing.Position.X, Sky, 0.35f, ease: Ease.In);
            LetGo(thing);
            (thing.Position, thing.Turn) = (new(0, Sky), 180);
            await thing.MoveTo(0, bowl.Position.Y + 260, 0.35f, ease: Ease.In);
            Rise();
            eyes.Enjoy();
            await thing.Spill(bounce: 430);
        }

        // Everything flies over the fox.
        async Task Burst(Portion thing)
        {
            using var errand = new Errand(thing, bowl);
            thing.IsOnTop = true;
            LetGo(thing);
            thing.NameAloud();
            Rise();
            thing.ScaleTo(0.15f, 0.3f);              // far away at once, and not before what still hangs there
            eyes.Enjoy();
            await thing.Spill(bounce: 430);
        }

        void LetGo(Portion thing)
        {
            Play(Effects.Pop, speed: 1 + 0.1f * risen);
            foreach (var balloon in thing.Children.OfType<Image>().ToArray()) balloon.Remove();
        }

        // The balloon is rounder, everybody bobs, and the valley sinks. So high up it is night.
        void Rise()
        {
            risen++;
            Play(Effects.Squeak, speed: 0.7f + 0.08f * risen);
            bowl.ScaleTo(Flat + Swollen * risen, 0.4f, ease: Ease.Back);
            foreach (var thrown in new Thing[] { Game.Pipkin, Game.Guest }) thrown.Hop(35);
            valley.MoveTo(0, Ground - Step * risen, 0.8f, ease: Ease.Back);
            dusk.FadeTo(MathF.Max(0, 1 - risen / 6f), 0.8f);
            Game.Moon.ScaleTo(float.Lerp(Far, Near, risen / 9f), 0.6f);
            if (risen % 3 == 2) Alongside(Game.Tremble());
        }

        // As long as the child blows it up it climbs, until there is something in the way.
        async Task Fly(Action<float> show)
        {
            await bowl.HeldFor(4, filling: part =>
            {
                show(part);
                (bowl.Position, bowl.Scale) = (middle + new Vector2(12 * MathF.Sin(part * 40), 120 * part), new(Flat + Swollen * risen + 0.12f * part));
                Game.Moon.Scale = new(float.Lerp(Near, 1, part));
            }).Saying(Voices.MixIt).ShownAtOnce();
            Alongside(BumpIntoTheMoon());
            Play(Effects.RudeLong);                  // pfff
            bowl.ScaleTo(1.1f, 0.6f);
            await bowl.MoveTo(middle, 0.6f, ease: Ease.Bounce);
        }
    }

    async Task BumpIntoTheMoon()
    {
        Play(Effects.Boing);
        Game.Celebration.Burst(Game.Moon.Place, 20);
        Game.Moon.Wobble(14, 1);
        Game.Guest.Hop(60);
        await Game.LoseSight();
    }
}
