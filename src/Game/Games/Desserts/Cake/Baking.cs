namespace Pipkin.Games.Desserts.Cake;

/// <summary>The batter rises in a tin that the child likes, inside of one more present. What bursts out of it is soon under a hat.</summary>
sealed class Baking(CakeGame game) : Panel<CakeGame>(game)
{
    static readonly Palette[] colours = [Palette.Steel, Palette.Teal, Palette.Pink, Palette.Butter, Palette.Plum];
    static readonly Vector2 middle = new(0, -290);
    // Each comes on a balloon of its own, as befits a party.
    static readonly TrayLook balloons = new(Pictures.Balloons, 1140, new(0, 365), new(0, 900), 170,
        [new(-440, -122), new(-220, -152), new(0, -122), new(220, -152), new(440, -122)]);

    static Ware Painted(Palette colour) => new(Look(Vessels.CakeTinBack, colour), Look(Vessels.CakeTinFront, colour)) { Surface = (0, 0.04f, 0.86f), Floor = 0.15f };

    static Picture Look(Drawing drawing, Palette colour) => drawing.Recoloured(Palette.Steel, colour);

    protected override async Task Steps()
    {
        var bowl = new Vessel(this, CakeGame.HatBox, 180, -220, 540, order: 2);
        bowl.Fill(Vessels.BowlFillBatter).Stand();
        var tins = new Tray(this, [.. colours.Select(Painted).Select(static tin => new Collage($"tin {tin.Back.Name}", tin.Back, tin.Front))], balloons);
        foreach (var choice in tins.Choices) _ = new Around(choice, 165, new(75, 85), order: 1);          // its balloon
        tins.Lock(last: 2);
        var tin = new Vessel(this, Painted(colours[0]), -490, -290, 500);
        var gift = new GiftBox(this, 200, -70);
        ComeLater(bowl, tin, gift);
        await bowl.Enter();
        var batter = new Food(tin.Inside, Vessels.CakeTinFillBatter, 0, 0, tin.Width) { Looks = [Vessels.CakeTinFillCake], Scale = new(0), LetsPressesThrough = true };
        await using (await tins.TryOn(Bring)) await bowl.DroppedOn(tin).Saying(Voices.PourItIn);
        batter.ScaleTo(1, 1.6f, delay: 0.9f);
        await bowl.PourInto(tin, Liquid.Thick(Palette.Cream));
        bowl.Leave();
        await gift.Enter();
        Game.Blindfold.Creep();                                    // quick, hide it!
        var caught = Allow(OneOf<Thing>([Game.Blindfold, Game.Guest]).Pressed().TakesBack(), Game.Blindfold.SnapUp);
        gift.Meanwhile = () =>
        {
            caught.Dispose();
            return Game.Peep(gift.Place);
        };
        await gift.Bakes(tin, batter, middle);
        await Conjure(tin, batter);
        await Next(Dish);

        Task Bring(TrayChoice choice)
        {
            Game.Cake.Ribbon = colours[choice.Index];
            tin.Ware = Painted(colours[choice.Index]);
            return tin.PopUp();
        }
    }

    /// <summary>He smells it! The child claps a hat over it, he sees but a party, and out of the top flies the tin.</summary>
    async Task Conjure(Vessel tin, Food cake)
    {
        var hat = new Item(this, Pictures.GreatHat, 620, -223, 760, order: 6) { Scale = new(0.5f), IsVisible = false };
        Play(Effects.DrumRoll);
        await hat.DropIn();
        await hat.DroppedOn(tin).OrPressed(tin, Game.Guest).Saying(Voices.CloseIt).ShownAtOnce();
        hat.IsOnTop = true;
        hat.ScaleTo(1, 0.25f);
        await hat.MoveTo(0, -455 + hat.Height / 2, 0.25f, ease: Ease.In);
        Play(Effects.Drum);
        hat.Squash(0.15f);
        Serve(0, -302, scale: 0.6f);
        cake.IsVisible = false;
        (tin.Position, tin.Scale) = (new(0, 250), new(0.3f));
        await Game.Peep(hat.Place);
        Play(Effects.Pop);
        tin.ScaleTo(0.8f, 0.4f);
        tin.JumpTo(new(-1300, 100), 400, 1, turn: 500);
        await hat.Wobble(8, 0.3f);
        Play(Effects.WhooshOut);
        hat.MoveTo(0, 1100, 0.4f, ease: Ease.In);
        Dish.ScaleTo(1, 0.5f, ease: Ease.Back);
    }
}
