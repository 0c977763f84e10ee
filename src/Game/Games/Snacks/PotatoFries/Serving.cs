namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>
/// At a fair there is a pool of balls, and here it is full of fries. Salt and chili, well shaken, a paper box in the child's colour, and a sauce: all that tickles the
/// customer in there, and her sneezes roll out a party blower.
/// </summary>
sealed class Serving(PotatoFriesGame game) : Panel<PotatoFriesGame>(game)
{
    static readonly Palette[] colours = [Palette.Coral, Palette.Sky, Palette.Leaf, Palette.Plum, Palette.Orange];
    const int Fries = 26;

    static Picture Front(Palette colour) => Mains.FrenchFriesBoxFront.Recoloured(Palette.Coral, colour);

    protected override async Task Steps()
    {
        var pool = new Image(this, Pictures.FriesPit, 0, -150, 1760, order: -1) { LetsPressesThrough = true };
        var above = new Around(pool, 0, new(900, 540), order: -1);          // from there it falls onto them
        Image[] grains = [.. Strewn(Palette.White, 0)], flakes = [.. Strewn(Palette.Red, 60)];
        var plate = new Image(this, Vessels.PlateWhite, -600, -390, 640, order: 1) { IsVisible = false, LetsPressesThrough = true };
        var fries = new Image(this, Pictures.CrinkleFries, -600, -345, 480, order: 2) { IsVisible = false };
        var salt = new Item(this, Vessels.SaltShaker, -300, -250, 170) { HasShadow = false };
        var chili = new Item(this, Pantry.PaprikaShaker, 300, -250, 170) { HasShadow = false };
        var boxes = new Tray(this, [.. colours.Select(Front)]);
        var box = Game.Box;
        _ = new Image(box, Mains.FrenchFriesBoxBack, width: 330);
        Image[] boxed = [.. Enumerable.Range(0, Fries).Select(Stick)];
        var boxFront = new Image(box, Mains.FrenchFriesBoxFront, width: 330, order: 2);
        var dip = new Layer(Dish, 150, 45, 150, order: 4);
        _ = new Shadow(box) { Foot = (0, -184, 275) };
        _ = new Shadow(dip, dip);
        var sauces = new Tray(this, [Pantry.KetchupBowl, Pantry.MayonnaiseBowl, Pantry.MustardBowl, Pantry.GreenSauceBowl]);
        var blower = new Streamer(Game.Guest, Game.Guest.ToLocal(Game.Guest.Mouth), Palette.Sky) { Order = 4, Turn = -75, IsVisible = false };
        ComeLater(salt, chili);
        Stand(pipkin: -560, guest: 640);
        await Enter(salt, chili);
        await Each([salt, chili], left => OneOf(left).ShakenOver(above, Grains, Effects.ShakeSalt, Strew).Saying(left[0] == salt ? Voices.Salt : Voices.Chili).ShownAtOnce(),
            shaker =>
            {
                shaker.Leave();
                Sneeze(shaker == salt ? 0.5f : 0.8f);
            });
        foreach (var part in (Image[])[plate, fries]) Alongside(part.PopUp());
        Alongside(Fetch(400, -340));
        await using (await boxes.TryOn(Bring)) await Any(fries.DroppedOn(box), OneOf<Thing>([fries]).MeantBy(pool)).Saying(Voices.PutItIn);
        foreach (var gone in (Thing[])[pool, plate]) gone.MoveTo(gone.Position.X, -1100, 0.8f, ease: Ease.In);
        var standing = StandUp();
        Dish.SlideTo(x: 0);
        Dish.ScaleTo(1.45f, 0.5f);                   // the pool is gone, and there is room
        await using (await sauces.TryOn(sauce => sauce.FlyTo(dip), Voices.Sauce))
        {
            await standing;
            await Next(withCamera: true);
        }

        // Like a fan, and the shorter the nearer.
        Image Stick(int i)
        {
            var (lean, far) = (i * 5 % Fries * 30f / Fries - 15, 372 - 80 * i / Fries + i * 7 % 4 * 6);
            var (aside, up) = MathF.SinCos(float.DegreesToRadians(lean));
            return new(box, Pictures.FrenchFry, far * aside, far * up - 286, 45, order: 1) { Turn = -lean, Scale = new(1, 0.82f), IsVisible = false };
        }

        Picture Grains(Item shaker) => shaker == salt ? Pantry.SaltGrains : Pantry.RedSpiceGrains;

        void Strew(Item shaker, float part)
        {
            foreach (var strewn in shaker == salt ? grains : flakes) strewn.Opacity = part;
        }

        IEnumerable<Image> Strewn(Palette colour, float aside) => Enumerable.Range(-2, 5).Select(i =>
            new Image(pool, Pantry.SaltStrewn.Recoloured(Palette.White, colour), 290 * i + aside, 70 - 24 * MathF.Abs(i), 400, order: 1)
            { Opacity = 0, LetsPressesThrough = true });

        Task Bring(TrayChoice choice)
        {
            (boxFront.Picture, Game.Paper) = (choice.Picture, colours[choice.Index]);
            Sneeze(1.1f);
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
            Sneeze(1.8f);
            box.Squash();
        }

        void Sneeze(float strength)
        {
            Game.Guest.HoldBreath(0.5f);
            Alongside(blower.BlowOut(strength));
        }
    }
}
