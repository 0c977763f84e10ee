namespace Pipkin.Games.Meals.ChristmasHam;

/// <summary>A glaze runs over the ham. Its oven is a steam train, which takes it once round the mountain, past a snowman who can't stand the heat.</summary>
sealed class Baking(ChristmasHamGame game) : Panel<ChristmasHamGame>(game)
{
    static readonly (Picture Jar, Palette Glaze, Palette Pieces)[] glazes =
    [
        (Pantry.HoneyJarOpen, Palette.Honey, Palette.Cream), (Pantry.JamStrawberryOpen, Palette.Berry, Palette.Pink), (Pantry.JamApricotOpen, Palette.Orange, Palette.Butter),
    ];

    // Christmas is on the table before anything is baked.
    static readonly (Picture Picture, float X, float Y, float Width)[] table =
        [(Sweets.Orange, -800, -190, 190), (Pictures.Holly, -690, -330, 230), (Sweets.Orange, 800, -190, 190), (Pictures.Holly, 690, -330, 230)];

    protected override async Task Steps()
    {
        var wreaths = TrayLook.Held(Pictures.Wreath, 240, 3, y: -48, size: 139, open: new(0, 391)) with { Noise = Effects.Chime, Elastic = Palette.Red };      // pulled like bells
        var coatings = new Tray(this, [.. glazes.Select(glaze => glaze.Jar)], wreaths);
        var coating = new Thing(Game.Ham, 30, 130, order: 1) { IsVisible = false };              // at the top: it runs down from there
        var layer = new Image(coating, Pictures.Glaze, -30, -130, Game.Ham.Width) { LetsPressesThrough = true };
        var (snowman, rest) = (new Snowman(Game.Guest), Game.Ham.Position);
        var oven = new Oven(this, 0, -50, Masonry.Housed(Pictures.TrainOven, Palette.Red) with { Rack = null, Floor = -205 })       // a ham needs the room
        {
            Scale = new(1.85f),                      // so near that it fills the room
            Tune = Effects.Carol,
            Starts = static oven => OneOf([oven.Switch, oven]).HeldFor(0.6f, filling: part => oven.Switch.Turn = -360 * part % 360,
                doing: isTurned => oven.Play(isTurned ? Effects.Lever : Effects.Tick), round: new(45)).OrPressed(oven.Switch),
        };
        var face = new Image(oven, Pictures.DisplayAsleep, 0, 238, 92, order: 3) { LetsPressesThrough = true };
        oven.Meanwhile = Thaw;
        Item[] feast = [.. table.Select(one => new Item(this, one.Picture, one.X, one.Y, one.Width))];
        ComeLater([oven, .. feast]);
        Game.Guest.IsVisible = true;
        Game.Guest.WhenTouched = snowman.Splash;
        Stand(pipkin: -700, guest: 700);
        Alongside(InARow(feast, 0.08f, static one => one.PopUp()));
        await Fetch(0, -290, scale: 1.6f);
        await using (await coatings.TryOn(Coat)) await Next();
        await Game.Ham.Done();                       // nobody walks into the glaze
        Leave(feast);
        Stand(pipkin: -790, guest: 790);
        Dish.ScaleTo(1);
        Alongside(Swell());
        Alongside(oven.Door.Move(isOpen: true));     // nobody has to carry a ham through a door that is falling
        Alongside(oven.Enter());
        await Dish.SlideTo(x: -480);
        await oven.Bakes(Dish, ByHand.Shut | ByHand.TurnedOn | ByHand.OpenedAgain, Game.Ham);
        oven.Leave();
        Game.Ham.ScaleTo(1);
        Game.Ham.MoveTo(rest);
        await Dish.MoveTo(0, -290, scale: 1.6f);
        await Next();

        // It is what there is to see behind the pane.
        async Task Swell()
        {
            await Until(() => Dish.Parent != this);
            Game.Ham.ScaleTo(1.35f);
            await Game.Ham.MoveTo(rest + new Vector2(0, 44));
        }

        async Task Coat(TrayChoice jar)
        {
            var (_, glaze, pieces) = glazes[jar.Index];
            Game.Glaze = (glaze, pieces);
            layer.Picture = Game.Glazed(Pictures.Glaze);
            Game.Ham.Looks = [Game.Glazed(Mains.HamJointBaked)];
            await jar.PourOnto(coating, Liquid.Thick(glaze));
            Cheer(Game.Ham);
        }

        async Task Thaw()
        {
            layer.FadeTo(0, Machine.Seconds);
            Game.Ham.ScaleTo(1.45f, Machine.Seconds);      // until there is hardly room for it
            Game.Ham.MoveTo(rest + new Vector2(0, 52), Machine.Seconds);
            face.IsVisible = false;
            Alongside(GoRound(oven));
            Alongside(Game.ListenTo(() => Until(() => oven.Door.IsOpen)));
            await snowman.Thaw(Machine.Seconds);
            (face.Picture, face.IsVisible, Game.Guest.WhenTouched) = (Pictures.DisplayAwake, true, null);
            await snowman.ShakeOff(onto: Game.Pipkin);
        }
    }

    /// <summary>Out on one side, far away past the mountains, and in on the other side.</summary>
    async Task GoRound(Oven train)
    {
        const float edge = 1650, far = 1050;
        var home = train.Rest;
        Play(Effects.Whistle, speed: 0.7f);
        await train.SlideTo(edge, 0.5f, ease: Ease.In);
        var small = new Image(Game, Pictures.TrainOven, far, 45, 170, Layers.Backdrop + 1) { LetsPressesThrough = true };
        _ = new Image(small, Appliances.OvenLight, width: small.Width);
        _ = new Image(small, Game.Ham.Picture, 0, -10, 104, order: 1);
        _ = new Image(small, Appliances.OvenDoorClosed.Recoloured(Palette.Coral, Palette.Red), width: small.Width, order: 2);
        _ = new Particles(small, Sprays.Steam, 0, 90) { Flows = true };
        small.Wobble(8, 0.8f);
        await small.SlideTo(-far, 0.8f, ease: Ease.Linear).AndGone();
        train.Position = train.Position with { X = -edge };
        Play(Effects.Whistle);
        await train.SlideTo(home.X, 0.5f, ease: Ease.Out);
    }
}
