namespace Pipkin.Games.Desserts.Cake;

/// <summary>The batter rises in a tin that the child likes, inside of one more present. What bursts out of it is soon under a hat.</summary>
sealed class Baking : Panel<CakeGame>
{
    static readonly Palette[] colours = [Palette.Steel, Palette.Teal, Palette.Pink, Palette.Butter, Palette.Plum];
    static readonly Vector2 middle = new(0, -290);
    // Each comes on a balloon of its own, as befits a party.
    static readonly TrayLook balloons = new(Pictures.Balloons, 1140, new(0, 365), new(0, 900), 170,
        [new(-440, -122), new(-220, -152), new(0, -122), new(220, -152), new(440, -122)]);
    readonly Vessel Bowl;
    readonly GiftBox Gift;
    readonly Tray Tins;
    readonly Vessel Tin;
    readonly Item Hat;

    public Baking(CakeGame game) : base(game)
    {
        Bowl = new(this, CakeGame.HatBox, 180, -220, 540, order: 2);
        Bowl.Holds(Vessels.BowlFillBatter).Stand();
        Tins = new(this, [.. colours.Select(static colour => new Collage($"tin {colour}", Look(Vessels.CakeTinBack, colour), Look(Vessels.CakeTinFront, colour)))], balloons);
        Tins.Lock(last: 2);
        Tin = new(this, Painted(colours[0]), -490, -290, 500);
        Gift = new(this, 200, -70);
        Hat = new(this, Pictures.GreatHat, 620, -223, 760, order: 6) { Scale = new(0.5f) };
        ComeLater(Bowl, Tin, Gift, Hat);
    }

    static Ware Painted(Palette colour) => new(Look(Vessels.CakeTinBack, colour), Look(Vessels.CakeTinFront, colour)) { Surface = (0, 0.04f, 0.86f), Floor = 0.15f };

    static Picture Look(Drawing drawing, Palette colour) => drawing.Recoloured(Palette.Steel, colour);

    protected override async Task Steps()
    {
        await Bowl.Enter();
        var batter = new Food(Tin.Inside, Vessels.CakeTinFillBatter, 0, 0, Tin.Width) { Looks = [Vessels.CakeTinFillCake], Scale = new(0), LetsPressesThrough = true };
        await using (await Tins.TryOn(Bring)) await Bowl.DroppedOn(Tin).Saying(Voices.PourItIn);
        batter.ScaleTo(1, 1.6f, delay: 0.9f);
        await Bowl.PourInto(Tin, Liquid.Thick(Palette.Cream));
        Bowl.Leave();
        await Gift.Enter();
        Game.Blindfold.Creep();                                    // quick, hide it!
        var caught = Allow(OneOf<Thing>([Game.Blindfold, Game.Guest]).Pressed().TakesBack(), Game.Blindfold.SnapUp);
        Gift.Meanwhile = () =>
        {
            caught.Dispose();
            return Game.Peep(Gift.Place);
        };
        await Gift.Bakes(Tin, batter, middle);
        await Conjure(batter);
        await Next(Dish);
    }

    /// <summary>He smells it! The child claps a hat over it, he sees but a party, and out of the top flies the tin.</summary>
    async Task Conjure(Food cake)
    {
        Game.Play(Effects.DrumRoll);
        await Hat.DropIn();
        await Any(Hat.DroppedOn(Tin), OneOf<Thing>([Tin, Game.Guest]).Pressed().TakesBack()).Saying(Voices.CloseIt).ShownAtOnce();
        Hat.IsOnTop = true;
        Hat.ScaleTo(1, 0.25f);
        await Hat.MoveTo(0, -455 + Hat.Height / 2, 0.25f, ease: Ease.In);
        Game.Play(Effects.Drum);
        Hat.Squash(0.15f);
        Serve(0, -302, scale: 0.6f);
        cake.IsVisible = false;
        (Tin.Position, Tin.Scale) = (new(0, 250), new(0.3f));
        await Game.Peep(Hat.Place);
        Game.Play(Effects.Pop);
        Tin.ScaleTo(0.8f, 0.4f);
        Tin.JumpTo(new(-1300, 100), 400, 1, turn: 500);
        await Hat.Wobble(8, 0.3f);
        Game.Play(Effects.WhooshOut);
        Hat.MoveTo(0, 1100, 0.4f, ease: Ease.In);
        Dish.ScaleTo(1, 0.5f, ease: Ease.Back);
    }

    Task Bring(TrayChoice tin)
    {
        Tin.Ware = Painted(colours[tin.Index]);
        Game.Cake.Tin.Picture = Tin.Ware.Front;
        return Tin.PopUpAnew();
    }
}
