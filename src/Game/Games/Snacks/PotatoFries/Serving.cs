namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>Salt and chili, well shaken, a paper box in the child's colour, and a sauce. All that tickles the customer, and her sneezes roll out a party blower.</summary>
sealed class Serving(PotatoFriesGame game) : Panel<PotatoFriesGame>(game)
{
    static readonly Palette[] colours = [Palette.Coral, Palette.Sky, Palette.Leaf, Palette.Plum, Palette.Orange];
    const int Fries = 26;

    static Picture Front(Palette colour) => Mains.FrenchFriesBoxFront.Recoloured(Palette.Coral, colour);

    /// <summary>So near that her party blower tickles whoever looks on.</summary>
    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        var plate = new Item(this, Vessels.PlateBlue, 0, -322, 720) { Opening = new(0, 200) };
        var fries = new Image(plate, Pictures.CrinkleFries, 0, 95, 540, order: 2);
        var above = new Around(plate, 330, new(330, 300), order: -1);       // from there it falls onto them
        var grains = new Image(fries, Pantry.SaltStrewn, 0, 8, 340, order: 1) { IsVisible = false };
        var flakes = new Image(fries, Pantry.SaltStrewn.Recoloured(Palette.White, Palette.Red), 15, 12, 330, order: 2) { IsVisible = false };
        var salt = new Item(this, Vessels.SaltShaker, -620, -270, 150);
        var chili = new Item(this, Pantry.PaprikaShaker, 620, -270, 150);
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
        Stand(pipkin: -680, guest: 680);
        await Enter(salt, chili);
        await Each([salt, chili], left => OneOf(left).ShakenOver(above, Grains, Effects.ShakeSalt, Strew).Saying(left[0] == salt ? Voices.Salt : Voices.Chili).ShownAtOnce(),
            shaker =>
            {
                shaker.Leave();
                Sneeze(shaker == salt ? 0.5f : 0.8f);
            });
        plate.SlideTo(x: -420);
        Alongside(Fetch(460, -340));
        await using (await boxes.TryOn(Bring)) await fries.DroppedOn(box).Saying(Voices.PutItIn);
        var standing = StandUp();
        Dish.SlideTo(x: 0);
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
            var strewn = shaker == salt ? grains : flakes;
            (strewn.IsVisible, strewn.Opacity) = (true, part);
        }

        Task Bring(TrayChoice choice)
        {
            (boxFront.Picture, Game.Paper) = (choice.Picture, colours[choice.Index]);
            Sneeze(1.1f);
            return box.PopUpAnew();
        }

        // To attention, like pencils.
        async Task StandUp()
        {
            Play(Effects.Shuffle);
            fries.PutOn(box);                        // into its mouth, and not over it
            fries.Order = 1;
            fries.MoveTo(0, 60, 0.25f);
            await fries.ScaleTo(new Vector2(0.25f, 0.5f), 0.25f).AndGone();
            plate.Leave();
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
