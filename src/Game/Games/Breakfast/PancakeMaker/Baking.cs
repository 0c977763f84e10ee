namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>
/// The oven is a mill, and the dog leans on it, because it is so warm there. But the batter rises, out at the top and up into the sky, and he with it,
/// until the child turns the oven off. Who touches him before makes him bounce, and under him stands another oven.
/// </summary>
sealed class Baking(PancakeMakerGame game, Vessel bowl) : Panel<PancakeMakerGame>(game)
{
    const float Size = 0.78f;                        // of the oven
    static readonly Equipment<Palette> ovens = new("PanCake", "Oven", Palette.Coral, Palette.Plum, Palette.Leaf) { Presents = 1, HasPaper = false, ComesByItself = true };

    protected override async Task Steps()
    {
        Game.Backdrop = PancakeMaker.Pictures.WheatNoon;
        var risen = new Image(bowl.Inside, PancakeMaker.Pictures.RisenBatter, 0, 130, 560, Layers.Falling) { IsVisible = false };
        bowl.PutOn(this, -560, -290);
        (bowl.IsVisible, bowl.Scale) = (false, new(0.75f));
        var oven = new Oven(this, 40, -178, Masonry.Housed(PancakeMaker.Pictures.MillOven, Palette.Coral)) { IsVisible = false, Scale = new(Size) };
        var warmth = new Image(oven, Appliances.OvenLight, width: 640, order: -1) { LetsPressesThrough = true };       // it is warm already, or he wouldn't lean there
        Passing(new Sails(Game, oven));
        var batter = new RisingBatter(this, Game.Guest, oven.Position.X, top: 95);
        oven.Meanwhile = Rise;
        Stand(pipkin: -560, guest: oven.Position.X);
        Alongside(bowl.Enter());                     // the dog has to lean on something at once
        Alongside((await ovens.TryOn(oven, Game.Guest.Pressed(), colour =>
        {
            oven.Colour = colour;
            if (oven.IsVisible) Alongside(Game.Guest.Hop(90, 0.5f));
        })).EndsOnce(() => oven.Door.IsOpen));
        Alongside(Stir());
        await oven.Bakes(bowl, ByHand.Opened | ByHand.TurnedOn | ByHand.TurnedOff);
        await Until(() => batter.IsDown);
        await Next(bowl);

        // It is so warm in there that nobody has to wonder what happens next.
        async Task Stir()
        {
            await Until(() => bowl.IsPartOf(oven));
            await After(0.5f);
            batter.Part = 0.2f;
            (risen.Scale, risen.IsVisible) = (new(0.5f, 0.3f), true);
            Play(Effects.Bubble, speed: 0.6f);
            Game.Guest.OpenMouth(0.5f);
        }

        async Task Rise()
        {
            const int pushes = 4;
            for (var push = 1; push <= pushes; push++)
            {
                batter.Part = 0.2f + 0.8f * push / pushes;
                risen.ScaleTo(0.5f + 0.5f * push / pushes, 0.4f, ease: Ease.Back);
                Play(Effects.Bubble, speed: 0.6f + 0.1f * push);
                Game.Guest.OpenMouth(0.5f);
                await After(Machine.Seconds / pushes);
            }
            await Until(() => !oven.IsOn);
            Play(Effects.Sigh);
            warmth.FadeTo(0);
            batter.Part = 0;
            Game.Guest.Cheer();
        }
    }

    /// <summary>They turn behind it and behind the dog, and faster while it is on.</summary>
    sealed class Sails(Game game, Oven oven) : Image(game, PancakeMaker.Pictures.MillSails, oven.Position.X, 10, 900, Layers.Friends - 1)
    {
        protected override void Advance(float seconds)
        {
            Scale = oven.IsVisible ? oven.Scale / Size : Vector2.Zero;
            Turn -= (oven.IsOn ? 160 : 20) * seconds;
        }
    }

    /// <summary>Down from there.</summary>
    protected internal override void TidyUp() => Game.Guest.Aloft = 0;
}
