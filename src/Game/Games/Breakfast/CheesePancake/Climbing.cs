namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>
/// Each of them has a balloon, and so has the basket for the batter. At each pull at its burner the valley sinks, and they are as high as the next
/// thing that hangs there, and a little nearer to the moon. The last ones float by in a row, and burst under the finger. Then the burner roars, the
/// wind stirs the batter, and nobody looks where they are going. The fox has looked, and is sorry for it.
/// </summary>
sealed class Climbing(CheesePancakeGame game) : Panel<CheesePancakeGame>(game)
{
    const float Cord = -400, High = 70, Low = -10;                // how high their feet are
    const float Ground = -340;                                     // of the valley, before they climb
    const int Seen = 3;                                           // so many hang there at a time
    const float Far = 0.45f, Near = 0.75f;                        // how large the moon is at first, and before the last climb
    static readonly Vector2 moon = new(410, 390);                 // near the fox
    static readonly MixingTool[] mixersAloft =
        [new(Pictures.StarWhisk, 190, Loops.Whisk), new(Pictures.Propeller, 200, Loops.MixerMotor, Pictures.PropellerSpin), new(Pictures.MoonSpoon, 200, Loops.Stir)];

    protected internal override View View => CheesePancakeGame.Beside;

    protected override async Task Steps()
    {
        List<Portion> sinking = [];
        var bowl = new Vessel(this, CheesePancakeGame.Basket, 0, -285, 540, order: 2) { HasShadow = false };
        var canopy = new Image(this, Pictures.Canopy.Recoloured(Palette.Red, Palette.Orange), 0, 425, 570, order: -6) { Scale = new(1, 1.12f), LetsPressesThrough = true };
        var valley = Passing(new Image(Game, Pictures.Valley, 0, Ground, 1920, Layers.Backdrop + 1) { LetsPressesThrough = true });
        var handle = new Item(this, Pictures.Handle, Cord, 150, 210, order: 3) { HasShadow = false, IsLoose = false };
        var rope = new Rope(this, Palette.Cream);
        var flame = new Image(this, Interface.Flame, 0, 400, 190) { Opacity = 0, LetsPressesThrough = true };
        var roar = new Noise(handle, Loops.StoveFire);
        Portion[] things = [.. new[] { Ingredient.Flour, Ingredient.LittleWater, Ingredient.BakingPowder, Ingredient.Egg, Ingredient.Egg }
            .Select((kind, i) => Hang(kind, 205 * (i % Seen - 1), High + 30 * (i % Seen % 2)))];
        Portion[] row = [.. new[] { Ingredient.Cream, Ingredient.Oil, Ingredient.Salt, Ingredient.Herbs }
            .Select((kind, i) => Hang(kind, 175 * i - 230, High - 25 + 30 * (i % 2)))];
        Content[] looks = [bowl.Fill(Vessels.BowlFillHalfMixed), bowl.Fill(Vessels.BowlFillBatter)];
        looks[1].AddHerbs();
        var mixers = new MixerGrid(this, Game, mixersAloft, TrayLook.Held(Garden.Balloon, 180, mixersAloft.Length, y: -185, size: 150, open: new(0, 330))) { Drive = Fly };
        ComeLater([bowl, handle, .. things, .. row]);
        Stand(pipkin: -625, guest: 700);
        Game.Fly(-235);
        Game.OfferMoon();
        Alongside(Game.Guest.Enter());
        (Game.Moon.Position, Game.Moon.Scale) = (moon, new(Far));
        rope.Hold(handle);
        foreach (var thing in things[..Seen]) Alongside(thing.DropIn());
        Alongside(handle.DropIn());
        await bowl.Enter();
        await Each(things, left => Pulled(left[0]), Climb);
        foreach (var thing in row) Alongside(thing.DropIn());
        var burst = 0;
        await Each(row, left => OneOf(left).Played().Saying(left[0].Kind.Name), thing => Alongside(Burst(thing, speed: 1 + 0.2f * burst++)));
        await mixers.Mix(bowl, Pantry.MilkSplash, looks);
        await Next(bowl);

        // Each on its own balloon.
        Portion Hang(Ingredient kind, float x, float foot)
        {
            var thing = Portion.Standing(this, kind, bowl, x, foot, 0.72f * kind.Width);
            thing.HasShadow = false;
            _ = new Image(thing, Garden.Balloon, 0, thing.Extent.Y + 88, 120, order: -1);
            return thing;
        }

        // Who touches one that hangs there wants it, too.
        Invitation<Portion> Pulled(Portion next) =>
            Any(handle.PressedFor(() => next), OneOf(things.Where(thing => thing.IsVisible && !sinking.Contains(thing)), goodMove: next).Pressed())
                .Saying(sinking.Count == 0 ? Voices.PullIt : next.Kind.Name);

        // The burner roars, and everybody bobs. Whatever comes down makes room for another one.
        void Climb(Portion thing)
        {
            sinking.Add(thing);
            var strength = sinking.Count % Seen == 0 ? 3 : 1;            // one, two, and up!
            Play(strength > 1 ? Effects.Whee : Effects.StoveOn);
            (flame.Opacity, flame.Scale) = (1, new(MathF.Sqrt(strength)));
            flame.FadeTo(0, 0.5f, delay: 0.3f);
            handle.Hop(-110);
            foreach (var thrown in new Thing[] { Game.Pipkin, Game.Guest, bowl, canopy }) thrown.Hop(35 * strength);
            valley.MoveTo(0, Ground - 88 * sinking.Count, 0.8f, ease: Ease.Back);      // that is how high they are
            Game.Moon.ScaleTo(float.Lerp(Far, Near, sinking.Count / (float)things.Length), 0.6f);
            Alongside(Game.Tremble());
            Alongside(Sink(thing));
            var after = Array.IndexOf(things, thing) + Seen;
            if (after < things.Length) Alongside(things[after].DropIn());
        }

        // What hangs higher seems to come down.
        async Task Sink(Portion thing)
        {
            using var descent = new Errand(thing, bowl);
            await Until(() => thing.Position == thing.Rest);              // it may still be on its way
            await thing.MoveTo(thing.Position - new Vector2(0, High - Low), 0.35f, ease: Ease.InOut);
            await Burst(thing);
        }

        // Its balloon bursts, and everything flies over the fox.
        async Task Burst(Portion thing, float speed = 1)
        {
            using var fall = new Errand(thing, bowl);
            thing.IsOnTop = true;
            Play(Effects.Pop, speed: speed);
            foreach (var balloon in thing.Children.OfType<Image>().ToArray()) balloon.Remove();
            thing.NameAloud();
            if (thing.Kind != Ingredient.Egg) thing.ScaleTo(0.15f, 0.3f);         // far away at once, and not before what still hangs there
            await thing.Spill(bounce: 430);
        }

        // As long as the child holds on to the burner they climb, until there is something in the way.
        async Task Fly(Action<float> show)
        {
            flame.Scale = new(1.4f);
            await OneOf<Thing>([handle, bowl], goodMove: handle).HeldFor(4, filling: part =>
            {
                show(part);
                Game.Moon.Scale = new(float.Lerp(Near, 1, part));
            }, doing: isHeld => (roar.IsOn, flame.Opacity) = (isHeld, isHeld ? 1 : 0)).Saying(Voices.MixIt);
            Alongside(BumpIntoTheMoon());
            await handle.MoveTo(Cord, 900, 0.3f, ease: Ease.In);
            rope.Remove();
            handle.Remove();
        }
    }

    async Task BumpIntoTheMoon()
    {
        Play(Effects.Boing);
        Game.Celebration.Burst(Game.Moon.Place, 20);
        Game.Moon.Wobble(14, 1);
        Game.Guest.Hop(60);
        await Game.Tremble();
    }
}
