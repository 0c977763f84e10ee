namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>
/// A grabber machine, full of fries, and the friends sit in them. Its claws hold salt and chili, and one is pulled down for as many fries as fit into a paper box. But
/// what a claw likes best is soft: as soon as it is free it pulls somebody up by his hat, and every time he gets longer.
/// </summary>
sealed class Serving(PotatoFriesGame game) : Panel<PotatoFriesGame>(game)
{
    static readonly Palette[] colours = [Palette.Coral, Palette.Sky, Palette.Leaf, Palette.Plum, Palette.Orange];
    const int Fries = 17;

    static Picture Front(Palette colour) => Mains.FrenchFriesBoxFront.Recoloured(Palette.Coral, colour);

    /// <summary>They are deep in, and above them there is room to be pulled up.</summary>
    protected internal override View View => new(-95, Vector2.One, 0.95f);

    protected override async Task Steps()
    {
        var pile = new Image(this, Pictures.GrabberFries, 0, -110, 1740, order: -4) { LetsPressesThrough = true };
        var above = new Around(this, 60, new(840, 360), order: -5);          // from there it falls onto them
        _ = new Image(this, Pictures.Grabber, width: 1920) { LetsPressesThrough = true };
        Image[] grains = [.. Strewn(Palette.White, 0)], flakes = [.. Strewn(Palette.Red, 60)];
        var salt = new Item(this, Vessels.SaltShaker, -240, 100, 170, order: -2) { HasShadow = false };
        var chili = new Item(this, Pantry.PaprikaShaker, 240, 100, 170, order: -2) { HasShadow = false };
        var (first, second) = (new Claw(this, 0, 0, salt), new Claw(this, 0, 0, chili));
        var claw = new Claw(this, 0, 210);
        var lever = new Around(this, 0, new(120, 120), order: 1) { Position = new(-695, -415), WhenTouched = Swing };
        var fries = new Image(this, Pictures.CrinkleFries, 0, 0, 400, order: -2) { IsVisible = false };
        var boxes = new Tray(this, [.. colours.Select(Front)], TrayLook.Held(Pictures.PrizeDuck, 235, colours.Length, y: 42, size: 122, open: new(0, 415)) with
            { Shut = new(-1700, 415), Gone = new(1700, 415), Noise = Effects.Squeak });
        var box = Game.Box;
        _ = new Image(box, Mains.FrenchFriesBoxBack, width: 330);
        Image[] boxed = [.. Enumerable.Range(0, Fries).Select(Stick)];
        var boxFront = new Image(box, Mains.FrenchFriesBoxFront, width: 330, order: 2);
        var dip = new Layer(Dish, 150, 45, 150, order: 4);
        _ = new Shadow(box) { Foot = (0, -184, 275) };
        _ = new Shadow(dip, dip);
        var sauces = new Tray(this, [.. PotatoFriesGame.Dips.Select(static dip => dip.Bowl)],
            TrayLook.Held(Pictures.Gondola, 235, 4, y: 30, size: 140, open: new(0, 405)) with { Sway = 3, Noise = Effects.Whistle });
        ComeLater(claw);
        Stand(pipkin: -600, guest: 620);
        await Each([salt, chili], left => OneOf(left).ShakenOver(above, Grains, Effects.ShakeSalt, Strew).Saying(left[0] == salt ? Voices.Salt : Voices.Chili).ShownAtOnce(),
            shaker =>
            {
                shaker.Leave();
                Alongside(shaker == salt ? first.Pulls(Game.Pipkin, 0.16f) : second.Pulls(Game.Guest, 0.26f));
            });
        Alongside(Fetch(0, -350));
        Alongside(claw.DropIn());
        await using (await boxes.TryOn(Bring)) await Any(claw.DroppedOn(above), OneOf<Thing>([claw]).MeantBy(above, lever)).Saying(Voices.PutItIn);
        await Grab();
        var standing = StandUp();
        Dish.ScaleTo(1.3f, 0.5f);
        await using (await sauces.TryOn(Dip, Voices.Sauce))
        {
            await standing;
            await Next(withCamera: true);
        }

        // All claws hang on one lever.
        void Swing()
        {
            Play(Effects.Lever);
            foreach (var one in (Claw[])[first, second, claw]) one.Wobble(16, 0.8f);
        }

        Task Dip(TrayChoice sauce)
        {
            Game.Dip = sauce.Index;
            return sauce.FlyTo(dip);
        }

        // Down beside the box, and up again with all that it can hold.
        async Task Grab()
        {
            const float depth = -60, beside = 330;
            claw.StayHere();
            var x = MathF.Abs(claw.Position.X) < beside ? -beside : claw.Position.X;
            await claw.MoveTo(x, depth, 0.25f, ease: Ease.In);
            Play(Effects.Shuffle);
            (fries.Position, fries.IsVisible) = (new(x, depth - 60), true);
            claw.Hold(fries);
            await fries.MoveTo(0, 130, 0.35f);
            claw.LetGo();
        }

        // Like a fan, and the shorter the nearer.
        Image Stick(int i)
        {
            var (lean, far) = (i * 5 % Fries * 30f / Fries - 15, 372 - 80 * i / Fries + i * 7 % 4 * 6);
            var (aside, up) = MathF.SinCos(float.DegreesToRadians(lean));
            return new(box, Pictures.FrenchFry, far * aside, far * up - 286, 64, order: 1) { Turn = -lean, Scale = new(1, 0.82f), IsVisible = false };
        }

        Picture Grains(Item shaker) => shaker == salt ? Pantry.SaltGrains : Pantry.RedSpiceGrains;

        void Strew(Item shaker, float part)
        {
            foreach (var strewn in shaker == salt ? grains : flakes) strewn.Opacity = part;
        }

        IEnumerable<Image> Strewn(Palette colour, float aside) => Enumerable.Range(-2, 5).Select(i =>
            new Image(pile, Pantry.SaltStrewn.Recoloured(Palette.White, colour), 290 * i + aside, -105 - 8 * MathF.Abs(i), 400, order: 1)
            { Opacity = 0, LetsPressesThrough = true });

        Task Bring(TrayChoice choice)
        {
            (boxFront.Picture, Game.Paper) = (choice.Picture, colours[choice.Index]);
            return box.PopUp();
        }

        // To attention, like pencils.
        async Task StandUp()
        {
            Play(Effects.Shuffle);
            fries.PutOn(box);                        // into its mouth, and not over it
            fries.Order = 1;
            fries.MoveTo(0, 60, 0.25f);
            await fries.ScaleTo(new Vector2(0.25f, 0.5f), 0.25f).AndGone();
            foreach (var (i, fry) in boxed.Index())
            {
                var place = fry.Position;
                (fry.IsVisible, fry.Position) = (true, place + new Vector2(0, 220));
                fry.MoveTo(place, 0.3f, ease: Ease.Back);
                Play(Effects.DropSoft, speed: 1 + 0.03f * i);
                await After(0.015f);
            }
            await After(0.15f);
            Cheer(Dish);
            box.Squash();
            Alongside(first.Pulls(Game.Pipkin, 0.5f));
            await second.Pulls(Game.Guest, 0.42f);
        }
    }
}
