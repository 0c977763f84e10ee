namespace Pipkin.Games.CoolTreats.Milkshake;

/// <summary>Milk, ice, sugar and fruit dance on a record until they are flung into the shaker. That makes the whole diner dance, and the shake is waited for.</summary>
sealed class Shaking(MilkshakeGame game) : Panel<MilkshakeGame>(game)
{
    const float Way = 3000;                          // that it has to be shaken
    const int Beats = 16;
    static readonly Picture cubes = new Collage("ice cubes in a row", new(110, 420),
        (Pantry.IceCube, 0, 156, 104), (Pantry.IceCube, 0, 52, 104), (Pantry.IceCube, 0, -52, 104), (Pantry.IceCube, 0, -156, 104));
    readonly Character[] friends = [game.Pipkin, game.Guest];

    protected internal override View View => View.Down;

    protected override async Task Steps()
    {
        var (fruit, floor) = (Game.Fruit, Game.Floor);
        var shaker = new Shaker(this, 0, -20);
        var lid = new Item(this, Pictures.ShakerLid, 470, -330, 378);
        var record = new Turntable(this, 0, -190);
        var ice = record.Seat(Ingredient.Ice, shaker);
        Portion[] portions =
        [
            record.Seat(Ingredient.Milk with { Colour = Palette.Cream }, shaker), ice, record.Seat(Ingredient.InBowl(fruit.Pieces, fruit.Name), shaker),
            record.Seat(Ingredient.Sugar, shaker),
        ];
        var drops = new Particles(shaker, Sprays.Spatter(Game.Fruit.Lump), 0, 190, order: -2);
        ComeLater([record, shaker, lid, .. portions]);
        Stand(pipkin: -340, guest: 340);
        await record.Enter();
        await shaker.Enter();
        await Enter(portions);
        using (Allow(shaker.Pressed().TakesBack(), SlopOver))
        {
            await Each(portions, static left => OneOf(left).Played().Saying(left[0].Kind.Name), async portion =>
            {
                await Fling(portion);
                if (shaker.HoldsDrink) shaker.Lift(0.3f, isFilling: false);
                if (portion == ice) Alongside(floor.Slip(Game.Guest, cubes, shaker.Place));
            });
            record.Leave();
            Alongside(Fetch(-660, -340));
            await lid.Enter();
            await lid.DroppedOn(shaker).Saying(Voices.CloseIt);
        }
        await shaker.Close(lid);
        await Shake(shaker, drops);
        Cheer(shaker);
        Play(Effects.Pop);
        lid.Leave();
        await floor.Calm;
        await Pour(shaker);
        await Next();

        // Somebody can't wait for the lid.
        void SlopOver()
        {
            Play(Effects.Splash);
            shaker.Wobble(8);
            drops.Burst(14);
            foreach (var friend in friends) friend.Duck();
            Alongside(Game.Splash(Game.Guest));
        }
    }

    /// <summary>At each beat the jukebox plays on, and everybody and everything hops, higher and higher.</summary>
    async Task Shake(Shaker shaker, Particles foam)
    {
        var (beats, smooth) = (0, shaker.Fill(Game.Fruit.Colour));
        var (diner, size) = (Game.Room, Game.Room.Scale);
        await shaker.Shaken(Way, part =>
        {
            shaker.Mix(part, [smooth], shaker);
            diner.Scale = (1 + 0.03f * part) * size;
            if (part * Beats < beats + 1) return;
            beats++;
            Game.PlayOn();
            diner.Shake(1.2f * beats, 0.3f);
            Game.Dish.Hop(5 * beats, 0.25f);
            foreach (var friend in friends)
            {
                friend.Hop(2.5f * beats, 0.3f);
                friend.Wobble(0.8f * beats, 0.3f);
            }
            if (beats % 4 > 0) return;
            foam.Burst(beats);
            foreach (var friend in friends) friend.Cheer();
        });
        diner.Scale = size;
    }

    /// <summary>A touch, and the record scratches: that throws it off, head over heels into the shaker. A finger that runs along sends off all of them.</summary>
    Task Fling(Portion portion)
    {
        Play(Effects.Squeak);
        Game.PlayOn();
        return portion.Plunge(height: 200, seconds: 0.5f);
    }

    async Task Pour(Vessel jug)
    {
        Game.Dish.SlideTo(-400, 0.4f);
        Stand(pipkin: -560, guest: 300);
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

    /// <summary>It is too thick to run. Tipped, and tipped further, and further: nothing. Then all of it at once.</summary>
    async Task Plop(Vessel jug, Vessel glass)
    {
        var (side, colour) = (glass.SideOf(jug), Game.Fruit.Colour);
        var spout = jug.Spout(-side);
        foreach (var tilt in (int[])[45, 70, 95])
        {
            await jug.Reach(glass.Lip, spout, side * tilt, 0.25f);
            Play(Effects.KnockOnce);
            LeanOver();
            await jug.Shake(16, 0.4f);
        }
        var lump = new Image(Game, Game.Fruit.Lump, width: 0.75f * glass.Surface, order: Layers.Controls - 2);
        (lump.Position, lump.Scale) = (jug.ToScene(spout), new(0.3f));
        Play(Effects.Squeak, speed: 0.5f);
        await lump.ScaleTo(new Vector2(0.8f, 1.1f), 0.5f, ease: Ease.In);
        jug.RunOut(-side, 0.3f);
        await lump.MoveToPlace(glass.ToScene(glass.Middle - new Vector2(0, 0.3f * glass.Width)), 0.16f, ease: Ease.In).AndGone();
        Play(Effects.ButterPlop, speed: 0.7f);
        Play(Effects.Splash);
        glass.Squash(0.35f, 0.7f);
        await glass.Fill(colour).Rise(0.15f);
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
