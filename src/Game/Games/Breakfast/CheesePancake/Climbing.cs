namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>
/// High up nine things hang on balloons. At each pull at the burner their own balloon climbs as high as the next of them, and a little
/// nearer to the moon. The fox peeps out, and is sorry for it.
/// </summary>
sealed class Climbing(CheesePancakeGame game) : Panel<CheesePancakeGame>(game)
{
    const float Cord = -400, High = 215, Low = 90;                // how high their feet are
    const int Seen = 3;                                           // so many hang there at a time

    protected override async Task Steps()
    {
        List<Portion> sinking = [];
        var bowl = new Vessel(this, Ware.BowlYellow, 0, -210, 580, order: 2);
        var handle = new Item(this, Pictures.Handle, Cord, 150, 170, order: 3) { HasShadow = false, IsLoose = false };
        var flame = new Image(this, Interface.Flame, Cord, 490, 190) { Opacity = 0, LetsPressesThrough = true };
        var things = Hang(Ingredient.Flour, Ingredient.LittleWater, Ingredient.BakingPowder, Ingredient.Egg, Ingredient.Egg,
            Ingredient.Cream, Ingredient.Oil, Ingredient.Salt, Ingredient.Herbs);
        Content[] looks = [bowl.Fill(Vessels.BowlFillHalfMixed), bowl.Fill(Vessels.BowlFillBatter)];
        var mixers = new MixerGrid(this, Game);
        ComeLater([bowl, handle, .. things]);
        Stand(pipkin: -640);
        Alongside(Game.Guest.Enter());
        Game.Moon.Scale = new(CheesePancakeGame.FarAway);
        var rope = new Rope(this, Palette.Cream);
        rope.Hold(handle);
        foreach (var thing in things[..Seen]) Alongside(thing.DropIn());
        Alongside(handle.DropIn());
        await bowl.Enter();
        await Each(things, left => Pulled(left[0]), Climb);
        await handle.MoveTo(Cord, 900, 0.3f, ease: Ease.In);
        rope.Remove();
        handle.Remove();
        await mixers.Mix(bowl, Pantry.MilkSplash, looks);
        Cheer(bowl);
        await Next();

        // Each on its own balloon. Whatever comes down makes room for another one.
        Portion[] Hang(params Ingredient[] kinds) => [.. kinds.Select((kind, i) =>
        {
            var place = i % Seen;
            var thing = Portion.Standing(this, kind, bowl, 205 * (place - 1), High + 30 * (place % 2), 0.72f * kind.Width);
            thing.HasShadow = false;
            _ = new Image(thing, Garden.Balloon, 0, thing.Extent.Y + 88, 120, order: -1);
            return thing;
        })];

        // Who touches one that hangs there wants it, too.
        Invitation<Portion> Pulled(Portion next) =>
            Any(handle.PressedFor(() => next), OneOf(things.Where(thing => thing.IsVisible && !sinking.Contains(thing)), goodMove: next).Pressed())
                .Saying(sinking.Count == 0 ? Voices.PullIt : next.Kind.Name);

        // The burner roars, and everybody bobs.
        Task Climb(Portion thing)
        {
            sinking.Add(thing);
            var strength = sinking.Count % 3 == 0 ? 3 : 1;               // one, two, and up!
            Play(strength > 1 ? Effects.Whee : Effects.StoveOn);
            (flame.Opacity, flame.Scale) = (1, new(MathF.Sqrt(strength)));
            flame.FadeTo(0, 0.5f, delay: 0.3f);
            handle.Hop(-110);
            foreach (var thrown in new Thing[] { Game.Pipkin, Game.Guest, bowl }) thrown.Hop(35 * strength);
            Game.Moon.ScaleTo(float.Lerp(CheesePancakeGame.FarAway, 1, sinking.Count / (float)things.Length), 0.6f);
            Alongside(sinking.Count == things.Length ? BumpIntoTheMoon() : Tremble());
            Alongside(Sink(thing));
            var after = Array.IndexOf(things, thing) + Seen;
            if (after < things.Length) Alongside(things[after].DropIn());
            return Task.CompletedTask;
        }

        // What hangs higher seems to come down. Then its balloon bursts.
        async Task Sink(Portion thing)
        {
            using var descent = new Errand(thing, bowl);
            await Until(() => thing.Position == thing.Rest);              // it may still be on its way
            thing.IsOnTop = true;
            await thing.MoveTo(thing.Position - new Vector2(0, High - Low), 0.35f, ease: Ease.InOut);
            Play(Effects.Pop);
            foreach (var balloon in thing.Children.OfType<Image>().ToArray()) balloon.Remove();
            Game.Celebration.Burst(thing.Place + new Vector2(0, 2 * thing.Extent.Y), 8);
            thing.NameAloud();
            await thing.Spill(bounce: 650);               // over the fox
        }
    }

    async Task Tremble()
    {
        Game.Scarf.MoveTo(0, 62, 0.25f);
        await After(0.6f);
        Play(Effects.Squeak);
        Game.Guest.Shake(8, 0.6f);
        Game.Scarf.MoveTo(0, -6, 0.2f);
    }

    /// <summary>Nobody looked where they were going.</summary>
    async Task BumpIntoTheMoon()
    {
        await After(0.4f);
        Play(Effects.Boing);
        Game.Celebration.Burst(Game.Moon.Place, 20);
        Game.Moon.Wobble(14, 1);
        Game.Guest.Hop(60);
        await Tremble();
    }
}
