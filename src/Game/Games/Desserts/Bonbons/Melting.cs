namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>Bars of chocolate are as large as screens, and who takes one away sees who is changing behind it. It melts over hot water, until it is a mirror.</summary>
sealed class Melting(BonbonsGame game) : Panel<BonbonsGame>(game)
{
    Item Screen(int kind, float x) => new(this, Chocolate.Kinds[kind].Bar, x, -225, 400);

    protected override async Task Steps()
    {
        var bowl = new Vessel(this, BonbonsGame.Jewels, 672, -160, 440);     // above the way on
        var melted = bowl.Fill(Palette.Chocolate);
        var pieces = bowl.Heap(Pictures.Pieces, 0.9f);
        Item[] bars = [Screen(0, -640), Screen(1, -214), Screen(2, 212)];
        var frog = new Image(this, Faces.Frog.Waiting, 212, 150, 330, order: -1);
        Thing[] changing = [Game.Pipkin, Game.Guest, frog];
        Image[] clothes = [.. changing.Zip([Pictures.Undershirt, Pictures.Towel, Pictures.Undershirt.Recoloured(Palette.Crust, Palette.Leaf)], (friend, worn) =>
            Passing(new Image(friend, worn, width: 2 * friend.Extent.X) { LetsPressesThrough = true }))];
        var shrieks = 0;
        var mirror = new SunMirror(this, 700, -190);
        var stove = new Stove(this, -330, -260, mirror.Lights(Game.Hearth)) { Switch = { IsVisible = false } };
        var pot = new Pot(stove);
        var water = new Portion(this, Ingredient.Water, pot, 240, -250);
        ComeLater([bowl, stove, mirror, water, .. bars]);
        Game.Guest.IsVisible = true;
        Stand(pipkin: -640, guest: -214);
        await Enter([bowl, .. bars]);
        await Break(await OneOf(bars).DroppedOn(bowl).Saying(Voices.Chocolate));
        await using (Allow(OneOf(bars).DroppedOn(bowl), Break)) await Next();
        Leave([bowl, .. bars]);
        frog.ScaleTo(0, 0.2f);
        foreach (var worn in clothes) worn.PopOff();
        Stand(pipkin: -720, guest: 480);
        Alongside(mirror.Enter());
        await Enter(stove, water);
        await Portion.GoIn(water);
        await stove.TurnedOn();
        mirror.Shine();
        bowl.Position = new(240, -250);
        await bowl.Enter();
        await bowl.DroppedOn(pot).Saying(Voices.PutItIn);
        await Melt();
        await stove.TurnedOff();
        Alongside(mirror.TurnAway());
        await LiftOff();
        await Admire();
        await Next();

        // Its pieces tumble into the bowl, in place of what was there.
        async Task Break(Item bar)
        {
            var number = Array.IndexOf(bars, bar);
            Game.Choose(number);
            Shriek(changing[number]);
            await pieces.FadeTo(0, 0.2f);
            pieces.StandAt(0);
            (pieces.Opacity, pieces.Picture) = (0, Game.Chocolate.Of(Pictures.Pieces));
            await new Pieces(Game.Chocolate.Of(Pantry.ChocolatePiece)).Run(bar, bowl, pieces);
            await bar.GoHome();
        }

        // Eek! And the louder each time.
        void Shriek(Thing friend)
        {
            Play(Effects.Squeak, speed: 1 + 0.15f * shrieks);
            Play(Effects.Giggle, delay: 0.4f);
            (friend as Character)?.OpenMouth(0.9f);
            friend.Grow(-0.25f - 0.05f * Math.Min(4, shrieks++), 0.9f);
            friend.Wobble(10, 0.8f);
        }

        async Task Melt()
        {
            const float seconds = Machine.Seconds;
            bowl.PutOn(pot.Inside);
            bowl.Order = 500;
            bowl.ScaleTo(0.8f, 0.4f);
            await bowl.MoveTo(pot.Middle + new Vector2(0, 60), 0.4f);
            melted.Picture = Vessels.BowlFill.Recoloured(Palette.Sky, Game.Chocolate.Colour);
            Alongside(melted.Rise(seconds));
            pieces.ScaleTo(new Vector2(0.9f, 0.1f), seconds, ease: Ease.In);
            pieces.FadeTo(0, 1, delay: seconds - 1);
            Alongside(Game.Guest.SniffAt(bowl));
            await pot.Cook();
        }

        async Task LiftOff()
        {
            bowl.PutOn(this);
            bowl.ScaleTo(1.3f, 0.6f);
            Leave(stove, mirror);
            await bowl.JumpTo(new(0, -235), 200, 0.6f);
            Play(Effects.DropPlate);
            bowl.Squash();
        }

        // She leans closer and closer, until her nose is in it. It suits her!
        async Task Admire()
        {
            const float high = 125;
            var cat = Game.Guest;
            var mirror = new Likeness(bowl.Inside, Pictures.Mirror, bowl.Width, bowl.Middle, cat);
            _ = new Image(mirror, Pictures.Shine, width: bowl.Width, order: 2) { LetsPressesThrough = true };
            cat.ScaleTo(1.25f, 0.4f);
            await cat.MoveTo(0, high, 0.4f);
            Play(Effects.Sparkle);
            foreach (var y in new[] { 85, 52, 22 }) await cat.MoveTo(0, y, 0.25f, ease: Ease.InOut);
            Alongside(mirror.Ripple(Game.Chocolate.Of(Pictures.Ripple)));
            Alongside(Game.Dab(cat));
            await After(0.3f);
            Alongside(ComeUp());

            async Task ComeUp()
            {
                await cat.MoveTo(0, high, 0.5f, ease: Ease.Back);
                cat.Cheer(3);
                await PreenHerself();
            }
        }

        async Task PreenHerself()
        {
            Play(Effects.Sparkle);
            foreach (var turn in new[] { 8, -8, 0 }) await Game.Guest.TurnTo(turn, 0.25f, ease: Ease.InOut);
        }
    }
}
