namespace Pipkin.Games.Snacks.Samosa;

/// <summary>On the wings of a plane Pipkin rides a rolling pin over a ball of dough, which is cut in two and filled. Whoever tilts the plane folds it.</summary>
sealed class Making(SamosaGame game) : Panel<SamosaGame>(game)
{
    const float Far = 135;                           // from the middle of the wings to where the pin turns
    static readonly Craft slicing = Craft.Cutting with { Turn = 90 };        // along its cut

    const float Large = 1.15f, Near = 1.42f;
    static readonly Vector2 parked = new(300, -195);          // the plane, when what lies on its wings is folded
    Thing[] wings = [];                              // where the child takes them
    Item? plane;                                     // as long as it can be tilted
    Spring tilt;

    /// <summary>As a pilot sees it.</summary>
    protected internal override View View => View.Over with { Back = 90, Friend = 0.9f };

    protected override async Task Steps()
    {
        var board = new Item(this, Pictures.PlaneAbove, -40, -195, 1090) { Scale = new(Large), HasShadow = false };
        _ = new Image(board, Pictures.PlaneShadow, 30, -62, 1090, order: -1) { LetsPressesThrough = true };
        var doughBowl = new Vessel(this, SamosaGame.Runway, -760, -180, 360);
        doughBowl.Fill(Vessels.BowlFillDoughLumps).Stand();
        var ball = new Food(doughBowl.Inside, Mains.DoughBall, 0, 100, 300, order: Layers.Surface)
            { Looks = [Mains.DoughFlat1, Mains.DoughFlat2, Mains.DoughFlat3] };
        var pin = new Item(board, Vessels.RollingPin, 0, Far, 600, order: Layers.Surface + 1) { Scale = new(0.8f) };
        var knife = new Tool(this, slicing, 790, -60);
        var fillingBowl = new Vessel(this, Ware.SmallBowlTeal, 775, -290, 350);
        fillingBowl.Heap(Vegetables.VegetableMix, 0.95f).Stand();
        var spoon = new Spoon(this, Vessels.TableSpoon, Pictures.SpoonFilling, 775, 0, 110) { From = fillingBowl, Sound = Effects.DropSoft };
        Food[] halves = [Half(1), Half(-1)];
        ComeLater(board, doughBowl, pin, knife, fillingBowl, spoon, halves[0], halves[1]);
        Stand(pipkin: -430, guest: 400);
        await Enter(board, doughBowl);
        await ball.DroppedOn(board).Saying(Voices.Dough);
        await ball.JumpOnto(board, 0, 0, scale: 1.3f);
        doughBowl.Leave();
        board.ScaleTo(Near, 0.5f);                   // all that counts now is dough
        await RollOut(ball, pin, board);
        await knife.Enter();
        await knife.DroppedOn(ball).OrPressed(ball).Saying(Voices.CutIt);
        await knife.Cut(ball, ball.Place);
        ball.IsVisible = false;
        foreach (var half in halves)
        {
            var place = half.Position;
            (half.IsVisible, half.Position) = (true, ball.Position);
            half.MoveTo(place);
        }
        knife.Leave();
        await Enter(fillingBowl, spoon);
        await spoon.FillsEach(halves, half => half.Become(Mains.SamosaFilled));
        Leave(fillingBowl, spoon);
        Alongside(Fetch(-660, -300, scale: 0.75f));
        Stand(pipkin: -430, guest: 690);
        board.ScaleTo(Large, 0.3f);
        await LayBesideEachOther(halves, board);
        wings = [Wing(-1), Wing(1)];
        plane = board;
        await Task.WhenAll(halves.Zip(wings, Fold));
        plane = null;
        board.Leave();
        await Next();
        await Game.AllLanded();
        Game.Stored.Set("next", 1);                  // two more are to be made

        // Behind the cut, or before it.
        Food Half(int side) => new(board, Mains.SamosaDough, 0, 84 * side, 345, order: 3)
            { Scale = new(1.62f, -0.8f * side), HasShadow = false, Looks = [Mains.SamosaFold1, Mains.SamosaFold2, Mains.SamosaRaw] };
    }

    /// <summary>At each touch the pin drives over it, with Pipkin on it: there, and back again, and the third time it is fast enough to take off.</summary>
    async Task RollOut(Food dough, Item pin, Item plane)
    {
        await pin.DropIn();
        await Game.Pipkin.GetOn(pin, new(0, 195), 0.68f, order: -1);
        for (var drive = 1; drive <= dough.Looks.Length; drive++)
        {
            await Any(OneOf<Thing>([pin, dough, plane]).Pressed(), pin.DroppedOn(dough).TakesBack()).Saying(Voices.RollIt).Quietly(drive > 1);
            Game.WaveIn(0.8f);
            Game.Pipkin.Cheer();
            Game.Pipkin.Wobble(8 * drive, 0.45f);
            Play(Effects.WhooshIn, speed: 0.7f + 0.15f * drive);
            Alongside(dough.Become(dough.Looks[drive - 1], 0.4f));
            dough.ScaleTo(new Vector2(1.3f + 0.17f * drive, 1.3f - 0.15f * drive), 0.4f);
            await pin.MoveTo(0, drive % 2 == 0 ? Far : -Far, 0.45f, scale: drive % 2 == 0 ? 0.8f : 1.1f);
        }
        Alongside(TakeOff(pin));
    }

    async Task TakeOff(Item pin)
    {
        pin.PutOn(this);
        pin.IsOnTop = true;
        _ = new Wings(pin, Palette.Sky) { Smoke = true };
        Play(Effects.Whee);
        Game.Guest.Duck();
        await pin.MoveAlong([new(200, -100), new(420, 250), new(300, 800)], 0.9f);
        pin.IsVisible = false;

        // What flies up comes down.
        Game.Pipkin.ComeBack(Game, -430);
        Game.Pipkin.IsVisible = false;
        Play(Effects.Whistle);
        await Game.Pipkin.PlumpIn(Effects.ButterPlop);
    }

    /// <summary>One on each wing.</summary>
    static async Task LayBesideEachOther(Food[] halves, Item plane)
    {
        foreach (var (half, side) in halves.Zip([-1, 1]))
        {
            half.ScaleTo(new Vector2(1.2f, -1.1f), 0.3f);
            half.MoveTo(212 * side, -15, 0.3f);
        }
        await plane.SlideTo(x: parked.X, seconds: 0.3f);
    }

    /// <summary>All of it up to the middle of the plane, with what lies there.</summary>
    Thing Wing(int side) => new Around(this, 0, new(320, 210), order: 9) { Position = parked + new Vector2(320 * side, 0) };

    /// <summary>The plane leans over to the wing that is pulled, and rocks when it is let go.</summary>
    protected override void Advance(float seconds)
    {
        if (plane is null) return;
        var held = Array.IndexOf<Thing?>(wings, Scene.Loop.Pointer.Held);
        if (held >= 0) tilt = new(Math.Clamp((2 * held - 1) * (wings[held].Position.Y - parked.Y) / 10, -15, 15)) { Aim = 0 };
        else tilt.Pull(160, 5, seconds);
        plane.Turn = tilt.Value;
    }

    /// <summary>Each time that its wing is let go it is tossed up, and comes down folded once more, sharp as paper. The last time it takes off.</summary>
    async Task Fold(Food half, Thing wing)
    {
        var filling = new Image(half, Vegetables.VegetableMix, 0, -88, 150, order: -1) { Scale = new(1, -1), IsVisible = false, LetsPressesThrough = true };
        var (place, side) = (wing.Position, MathF.Sign(wing.Position.X - parked.X));
        var stowaway = new Image(plane!, side < 0 ? Pantry.Egg : Pictures.Goose, 425 * side, 70, side < 0 ? 105 : 190, order: 4) { LetsPressesThrough = true };
        // The first fold is one wing, and the second the other.
        var wings = new Image(half, Pictures.Wings.Recoloured(Palette.Red, Palette.Coral), width: 330, order: -2)
            { Scale = new(-side, 1), Fill = 0, LetsPressesThrough = true };
        for (var toss = 1; toss <= half.Looks.Length + 1; toss++)
        {
            await Any(wing.Flung(new(0, -130)), wing.Pressed()).Saying(Voices.FoldIt).Quietly(toss > 1);
            wing.Position = place;
            wing.StayHere();
            Play(Effects.Boing, speed: 0.8f + 0.15f * toss);
            tilt.Speed += 0.4f * (place.X - parked.X);
            if (toss > half.Looks.Length) break;
            Game.ShowWayOut(toss);
            Alongside(Toss(stowaway, toss));
            await half.JumpTo(half.Position, 130 + 50 * toss, 0.35f);
            half.Picture = half.Looks[toss - 1];
            Play(Effects.TileFlip, speed: 0.9f + 0.15f * toss);
            half.Squash(0.15f, 0.25f);
            wings.Fill = MathF.Min(1, 0.5f * toss);
            filling.IsVisible = toss == 2;           // a bag that stands on its tip, and full to the brim
            half.Scale = toss < half.Looks.Length ? new(1.4f + 0.2f * toss, -1.3f - 0.2f * toss) : new(1.45f);       // the smaller, the nearer
        }
        wing.Remove();
        wings.Remove();
        Alongside(FlyAway(stowaway));
        await Game.Fly(half, SamosaGame.Fried);
    }

    /// <summary>Somebody sits on each wing, and is tossed up, too, higher each time. That hatches an egg.</summary>
    async Task Toss(Image stowaway, int toss)
    {
        Play(stowaway.Picture == Pictures.Goose ? Effects.NoseTrumpet : Effects.Whee, speed: 1 + 0.15f * toss);
        stowaway.Hop(160 + 90 * toss, 0.45f);
        await After(0.45f);
        if (stowaway.Picture == Pantry.Egg)
        {
            Play(Effects.EggCrack);
            (stowaway.Picture, stowaway.Width) = (Pictures.Duckling, 150);
        }
        stowaway.Squash(0.25f, 0.3f);
    }

    /// <summary>That was enough. Whoever hasn't got wings by now has them painted.</summary>
    async Task FlyAway(Image stowaway)
    {
        stowaway.PutOn(this);
        stowaway.Order = 9;
        _ = new Wings(stowaway, Palette.Butter, 250) { Smoke = true };
        await stowaway.JumpTo(new(stowaway.Position.X - 500, 900), 60, 1);
        stowaway.Remove();
    }
}
