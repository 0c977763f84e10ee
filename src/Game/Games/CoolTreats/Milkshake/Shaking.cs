using SkiaSharp;
namespace Pipkin.Games.CoolTreats.Milkshake;

/// <summary>
/// A jukebox plays milk, ice, sugar and fruit, and shoots them into the shaker. That is tossed to and fro until the whole diner dances, and comes back with somebody in it. Then
/// the shake has to be slapped out.
/// </summary>
sealed class Shaking(MilkshakeGame game) : Panel<MilkshakeGame>(game)
{
    const int Tosses = 3, Slaps = 3;
    const float Low = 0.42f;                         // so full it is with the first thing in it
    static readonly SKColor sunset = new(0xFFE2D2FF);
    /// <summary>As it stands on every counter here.</summary>
    static readonly Ingredient sugar = Ingredient.Sugar with { Packet = Pictures.SugarPourer, Width = 170, Emptied = null };
    static readonly Picture cubes = new Collage("ice cubes in a row", new(110, 420),
        (Pantry.IceCube, 0, 156, 104), (Pantry.IceCube, 0, 52, 104), (Pantry.IceCube, 0, -52, 104), (Pantry.IceCube, 0, -156, 104));
    readonly Character[] friends = [game.Pipkin, game.Guest];

    protected internal override View View { get; } = new(35, new(1, 1.3f), 0.98f);

    protected override async Task Steps()
    {
        var (fruit, floor) = (Game.Fruit, Game.Floor);
        var shaker = new Shaker(this, 335, -25);
        var lid = new Item(this, Pictures.ShakerLid, 470, -330, 446);
        var jukebox = new Jukebox(this, -415, -30);
        var ice = jukebox.Offer(Ingredient.Ice, shaker);
        Portion[] portions =
        [
            jukebox.Offer(Ingredient.Milk, shaker), ice, jukebox.Offer(sugar, shaker),
            jukebox.Offer(Ingredient.InBowl(fruit.Pieces, fruit.Name), shaker),
        ];
        var drops = new Particles(shaker, Sprays.Spatter(Game.Fruit.Lump), 0, 190, order: -2);
        shaker.SinkTo(Low, 0);
        ComeLater([jukebox, shaker, lid, .. portions[1..]]);
        Game.Darken(sunset);
        Stand(pipkin: 10, guest: 680);               // nothing flies over their faces
        await Enter(jukebox, shaker);
        using (Allow(shaker.Pressed().TakesBack(), SlopOver))
        {
            var (flung, coming) = (0, Task.CompletedTask);
            await Each(portions, left => Any(OneOf(left.Take(1)).Pressed(), OneOf(left).MeantBy(jukebox)).Saying(left[0].Kind.Name), async portion =>
            {
                Game.PlayOn();
                if (++flung == portions.Length) coming = lid.Enter();
                else
                {
                    portions[flung].IsVisible = true;        // its song begins at once
                    portions[flung].Squash();
                }
                var part = (flung - 1f) / (portions.Length - 1);
                await jukebox.Shoot(portion, 60 + 40 * flung);
                shaker.Lift(0.3f, isFilling: false);
                shaker.SinkTo(float.Lerp(Low, 1, part), 0.25f);
                if (part == 1) SlopOver();           // that was too much
                if (portion == ice) Alongside(floor.Slip(Game.Guest, cubes, shaker.Place));
            });
            Play(Effects.WhooshOut);
            await jukebox.MoveTo(-1400, jukebox.Position.Y, 0.25f, ease: Ease.In).AndGone();       // before anybody stands where it was
            Stand(pipkin: -560);                     // she may be sliding
            shaker.SlideTo(0);
            Alongside(Fetch(-660, -340));
            await coming;
            await lid.DroppedOn(shaker).Saying(Voices.CloseIt);
        }
        await shaker.Close(lid);
        await Toss(shaker, drops);
        Cheer(shaker);
        Play(Effects.Pop);
        lid.Leave();
        await LeapOut(Game.Guest);
        await floor.Calm;
        await Pour(shaker);
        await Next();

        // Somebody can't wait for the lid, or the last thing was one too many.
        void SlopOver()
        {
            Play(Effects.Splash);
            shaker.Wobble(8);
            drops.Burst(14);
            foreach (var friend in friends) friend.Duck();
            Alongside(Game.Splash(Game.Guest));
        }
    }

    /// <summary>Tossed over the counter, somebody catches it, shakes it to the jukebox, wilder each time, and tosses it back.</summary>
    async Task Toss(Shaker shaker, Particles foam)
    {
        const int beats = 3;
        var (home, smooth, diner) = (shaker.Position, shaker.Fill(Game.Fruit.Colour), Game.Room);
        var size = diner.Scale;
        diner.ScaleTo(1.03f * size, 0.2f);           // however it is shaken, nobody sees past its edge
        for (var toss = 1; toss <= Tosses; toss++)
        {
            toss = Math.Min(Tosses, toss + await ShakenByHand(toss));
            var friend = friends[toss % 2];
            var far = new Vector2(1.2f * friend.Rest.X, -60);
            Play(Effects.Whee);
            friend.OpenMouth(0.5f);
            shaker.ScaleTo(0.6f, 0.27f);
            await shaker.JumpTo(far, 200, 0.27f, turn: 360);
            shaker.Turn = 0;
            Play(Effects.DropPlate);
            if (toss == Tosses)
            {
                await Return(friend);
                diner.ScaleTo(size, 0.3f);
                break;
            }
            var (begun, beat) = (Game.Clock.Now, 0);
            await Until(() =>
            {
                const float seconds = 0.13f;
                var time = (Game.Clock.Now - begun) / seconds;
                shaker.Position = far + new Vector2(0, 20 * toss * MathF.Sin(MathF.Tau * time));
                shaker.Mix(MathF.Min(1, (toss - 1 + time / beats) / Tosses), [smooth], shaker);
                friend.Left.Creep(shaker.ToScene(-0.9f * shaker.Extent.X, 0), 1);
                friend.Right.Creep(shaker.ToScene(0.9f * shaker.Extent.X, 0), 1);
                if (time >= beat) Dance(4 * toss + beat++);
                return time >= beats;
            });
            foreach (var arm in (Arm[])[friend.Left, friend.Right]) Alongside(arm.DrawBack());
            foam.Burst(6 * toss);
            friend.Cheer();
            Play(Effects.Whee, speed: 0.8f);
            shaker.ScaleTo(1, 0.28f);
            await shaker.JumpTo(home, 200, 0.28f, turn: -360);
            shaker.Turn = 0;
            Play(Effects.DropPlate, speed: 0.8f);
            shaker.Squash(0.05f * toss);
        }

        // Nobody has caught it: it has caught somebody. She looks out, as if she had always wanted to live there.
        async Task Return(Character friend)
        {
            const int beats = 5;
            friend.PutOn(shaker.Inside);
            (friend.Order, friend.IsOnItsFeet) = (Layers.Above, false);
            friend.ScaleTo(0.8f, 0.25f);
            friend.MoveTo(0, -45, 0.25f);
            friend.Sleep();
            shaker.ScaleTo(1, 0.35f);
            await shaker.JumpTo(home, 200, 0.35f, turn: 360);
            shaker.Turn = 0;
            Play(Effects.DropPlate, speed: 0.7f);
            for (var beat = 1; beat <= beats; beat++)
            {
                friend.TurnTo(beat < beats ? friend.Turn + 100 : 0, 0.11f);
                shaker.Mix(MathF.Min(1, (Tosses - 1 + beat / (float)beats) / Tosses), [smooth], shaker);
                Dance(4 * Tosses + beat);
                await shaker.Shake(26, 0.12f);
            }
            foam.Burst(18);
        }

        // Everybody dances to that at once, and who shakes it long has to toss it less often.
        async Task<int> ShakenByHand(int toss)
        {
            const float beat = 600, enough = 2400;
            var (way, place, isTossed) = (0f, shaker.Place, false);
            Alongside(Until(() =>
            {
                var before = (int)(way / beat);
                way += Vector2.Distance(shaker.Place, place);
                place = shaker.Place;
                if ((int)(way / beat) > before) Dance(4 * toss);
                return isTossed;
            }));
            await shaker.Flung(new(0, -140)).Saying(Voices.ShakeIt).Quietly(toss > 1);
            isTossed = true;
            return (int)(way / enough);
        }

        // At each beat the jukebox plays on, and everybody and everything hops, higher and higher.
        void Dance(int wild)
        {
            Game.PlayOn();
            diner.Shake(1.2f * wild, 0.3f);
            Game.Dish.Hop(5 * wild, 0.25f);
            foreach (var friend in friends) friend.Hop(2.5f * wild, 0.15f);
        }
    }

    /// <summary>Out with her, back to her place, and nothing has happened.</summary>
    async Task LeapOut(Character friend)
    {
        const float x = 680;
        friend.PutOn(Game);
        friend.Order = Layers.Controls - 3;
        Play(Effects.Whee);
        friend.ScaleTo(Game.View.Friend, 0.35f);
        await friend.JumpTo(new(x, friend.HeightAt(Game.View, Game.View.Friend)), 260, 0.4f, turn: -360);
        friend.ComeBack(Game, x);
        friend.Sleep();
        Alongside(Game.Splash(friend));
    }

    async Task Pour(Vessel jug)
    {
        jug.SlideTo(205, 0.4f);                      // between it and the cat, whom nothing hides
        await Game.Dish.SlideTo(-215, 0.4f);
        await jug.DroppedOn(Game.Glass).Saying(Voices.PourItIn);
        await Plop(jug, Game.Glass);
        Game.Guest.Sleep();
        Game.Pipkin.Cheer(3);
        jug.Leave();
        foreach (var friend in friends)       // it was
        {
            friend.TurnTo(0, 0.3f, ease: Ease.Back);
            Alongside(Game.Splash(friend));
        }
    }

    /// <summary>It is too thick to run. The shaker stands on its head, and nothing comes. A slap on its bottom, another one... then all of it at once.</summary>
    async Task Plop(Vessel jug, Vessel glass)
    {
        const float size = 0.72f;                    // so tall, it would stick out above
        var (opening, colour) = (new Vector2(0, 0.9f * jug.Extent.Y), Game.Fruit.Colour);
        jug.ScaleTo(size, 0.4f);
        await jug.Reach(glass.Lip, size * opening, 180, 0.4f);
        var lump = new Image(Game, Game.Fruit.Lump, width: 0.75f * glass.Surface, order: Layers.Controls - 2) { LetsPressesThrough = true };
        (lump.Position, lump.Scale) = (jug.ToScene(opening), new(0.1f));
        for (var slap = 1; slap <= Slaps; slap++)
        {
            var bottoms = OneOf([jug, glass]);
            await Any(bottoms.Pressed(), bottoms.HeldFor(0.4f).TakesBack()).Saying(Voices.PourItIn).Quietly(slap > 1).ShownAtOnce();
            Play(Effects.KnockOnce);
            Play(Effects.Squeak, speed: 0.8f - 0.1f * slap);
            LeanOver();
            lump.ScaleTo(new Vector2(0.8f, 1.1f) * slap / Slaps, 0.2f, ease: Ease.Back);
            await jug.Squash(0.06f * slap, 0.25f);
        }
        jug.RunOut(1, 0.3f);
        await lump.MoveToPlace(glass.ToScene(glass.Middle - new Vector2(0, 0.3f * glass.Width)), 0.16f, ease: Ease.In).AndGone();
        Play(Effects.ButterPlop, speed: 0.7f);
        Play(Effects.Splash);
        glass.Squash(0.35f, 0.7f);
        await glass.Fill(colour).Rise(0.15f);
        Game.Folds.Picture = Pictures.Folds.Recoloured(Palette.Pink, colour);
        Alongside(Game.Folds.PopUp());
        Game.Dish.ScaleTo(1.5f, 0.4f, ease: Ease.Back);      // so much of it
    }

    /// <summary>Is it coming?</summary>
    void LeanOver()
    {
        foreach (var friend in friends)
        {
            var side = MathF.Sign(Game.Glass.Place.X - friend.Place.X);
            friend.TurnTo(friend.Turn - 5 * side, 0.3f);
            friend.SlideTo(friend.Rest.X + 22 * side, 0.3f);
        }
    }
}
