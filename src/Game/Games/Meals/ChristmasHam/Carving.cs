namespace Pipkin.Games.Meals.ChristmasHam;

/// <summary>The sheep races round the ham in a skate: wherever that has been, the ham falls open like a book. Then comes everything that makes it a feast.</summary>
sealed class Carving(ChristmasHamGame game) : Panel<ChristmasHamGame>(game)
{
    // Two places for each, on the ham and on the plate round it.
    static readonly (Picture Picture, float Width, Vector2[] Places)[] decorations =
    [
        (Pictures.Holly, 170, [new(60, 268), new(-100, 275)]), (Sweets.OrangeSlice, 115, [new(250, 10), new(-305, 0)]), (Sweets.Cherries, 110, [new(40, 0), new(150, 0)]),
        (Sweets.GingerbreadDecorated, 160, [new(-245, 62), new(225, 105)]), (Sweets.CandyCane, 120, [new(335, 90), new(-325, 100)]),
        (Sweets.CookieStarIcingWhite, 110, [new(-65, 2), new(-165, -10)]),
    ];

    protected override async Task Steps()
    {
        var drift = Game.Drift = new(Game.Pipkin) { IsVisible = false };
        Image[] poles = [.. ((int[])[-850, 850]).Select(x => new Image(this, Pictures.Pole, x, Foot(x), 222, Layers.Controls - 2) { LetsPressesThrough = true })];
        Cracker[] crackers = [.. decorations.Select((one, i) =>
            new Cracker(this, one.Picture, i % 2 == 0 ? Palette.Red : Palette.Leaf, i % 2 == 0 ? -850 : 850, Foot(i % 2) + 150 - 185 * (i / 2)) { Scale = new(0.74f) })];
        var garnish = new Garnish(Dish, 110);
        var bangs = 0;
        ComeLater([.. poles, .. crackers]);
        Game.Guest.IsVisible = true;
        Stand(pipkin: -790, guest: 720);
        await Fetch(0, -215, scale: 2.1f);           // as high as a hill
        Game.Ham.Looks = [Game.Glazed(Mains.HamJointCut1), Game.Glazed(Mains.HamJointCut2)];
        var skate = new Skate(Game.Ham, Game.Guest);
        var steam = new Particles(Game.Ham, Sprays.Steam, -60, 120, order: 21);
        var guide = new Image(Game.Ham, Pictures.RoundCut, 0, 4, 30, order: 3) { LetsPressesThrough = true };
        for (var cut = 0; cut < Game.Ham.Looks.Length; cut++)
        {
            guide.Position = new(Game.Ham.Width * (0.01f + 0.09f * cut), 4);
            var lap = cut;
            await Game.Ham.RubbedOn(Game.Ham, 600, part => skate.Laps = MathF.Max(skate.Laps, lap + part), round: new(200, 80)).Saying(Voices.CutIt).ShownAtOnce().Quietly(cut > 0);
            skate.Laps = cut + 1;
            Play(Effects.Whee, speed: 1 + 0.25f * cut);
            await Until(() => skate.IsThere);
            Play(Effects.Slice);
            Alongside(drift.SnowIn());
            Game.Ham.TakeNextLook();
            for (var slice = cut; slice <= 2 * cut; slice++) Alongside(Skid(slice));
            Game.Ham.Squash(0.1f + 0.1f * cut, 0.5f);
            steam.Burst(10 + 14 * cut);
            Game.Guest.Cheer();
        }
        guide.Remove();
        Game.Guest.ComeBack(Game, 585);
        Alongside(Game.Guest.Jump());
        skate.Remove();
        Stand(pipkin: -575);                         // clear of the poles
        Dish.MoveTo(0, -255, scale: 1.6f);
        await Next(withCamera: true);
        foreach (var pole in poles) Alongside(pole.DropIn());
        Alongside(InARow(crackers, 0.06f, static cracker => cracker.PopUp()));
        var pulled = Any([.. crackers.Select(static cracker => cracker.Pulled())]);
        Allow(pulled.Saying(Voices.DecorateIt).ShownAtOnce().ShownFirst(() => bangs < crackers.Length), cracker => Alongside(Pull((Cracker)cracker)));
        await Until(() => garnish.Count > 0);
        await Next(withCamera: true);

        // One on the right is further back: the way on stands before it.
        static int Foot(int side) => side > 0 ? 90 : 0;

        // A slice races along before the ham, and jumps onto the others. The last one turns over twice.
        async Task Skid(int slice)
        {
            var round = new Image(Game.Ham, Game.Glazed(Pictures.HamRound), -230, -70, 168, order: 6 + slice) { LetsPressesThrough = true };
            await After(0.12f * slice);
            await round.MoveTo(330, -150, 0.35f, ease: Ease.In);
            await round.JumpTo(new(130 * slice - 140, -106), 160 + 90 * slice, 0.45f, turn: 360 * MathF.Max(1, slice) + 8 - 8 * slice);
            Play(Effects.DropSoft, speed: 1 + 0.2f * slice);
            round.Squash(0.2f);
        }

        // What a bang! All the snow comes down.
        async Task Pull(Cracker cracker)
        {
            var from = cracker.Place;
            cracker.Bang();
            Game.Celebration.Burst(from);
            Alongside(drift.SnowIn());
            var (picture, width, places) = decorations[Array.IndexOf(crackers, cracker)];
            var place = places[cracker.Bangs % places.Length];
            await garnish.Catch(picture, width, from, place, async gift =>
            {
                await gift.MoveTo(Dish.ToLocal(new(from.X, 440)), 0.15f);     // over everybody's head
                if (++bangs % 3 == 2) await Vanish(gift);
                await gift.JumpTo(place, 60, 0.4f, turn: 360);
            });
        }

        // In so much wool a gingerbread man is gone until she shakes herself.
        async Task Vanish(Bit gift)
        {
            await gift.JumpTo(Dish.ToLocal(Game.Guest.ToScene(0, 170)), 40, 0.3f, turn: 200);
            gift.IsVisible = false;
            Play(Effects.ButterPlop);
            Game.Guest.Glance(new(Game.Guest.Place.X, 600), 0.5f);
            await After(0.4f);
            Play(Effects.Squeak);
            await Game.Guest.Shake(24, 0.4f);
            Play(Effects.Pop);
            gift.IsVisible = true;
        }
    }
}
