namespace Pipkin.Games.CoolTreats.IcyJuice;

/// <summary>Cream, sprinkles and candy float on the juice, and a fruit hangs on the rim.</summary>
sealed class Topping(IcyJuiceGame game) : Panel<IcyJuiceGame>(game)
{
    /// <summary>Another straw that takes the long way: something good is in each of its loops, and whoever holds it sucks it out. There is a beaker for each kind.</summary>
    static readonly TabsLook beakers = new(Pictures.Beaker, 152, new(-610, -408), new(-1400, -408), TrayLook.Row(4, 160), static count =>
        new(count == 4 ? Pictures.CrazyStraw4 : Pictures.CrazyStraw5, 220 * count + 286, new(0, 424), new(0, 900), 128, TrayLook.Row(count, 220, y: -22))
            { Noise = Effects.Slurp, IsHeld = true })
        { Stand = true };
    static readonly Picture[] creams =
    [
        Sweets.CreamSwirlWhite, Sweets.CreamSwirlPink, Sweets.CreamSwirlPink.Recoloured(Palette.Pink, Palette.Pistachio),
        Sweets.CreamSwirlBlue, Sweets.CreamSwirlYellow,
    ];
    static readonly Picture[] candies = [Sweets.CandyCane, Sweets.CandyLollipop, Sweets.WaferRoll, Sweets.WaferStick];
    static readonly Picture[] fruits = [Sweets.OrangeSlice, Sweets.KiwiSlice, Sweets.LemonSlice, Sweets.PineappleSlice, Sweets.Strawberry];
    static readonly Picture[] sprinkles = [Sweets.IceCreamSprinkles, Strewn(Sweets.CandyStarYellow), Strewn(Sweets.CandyHeartRed), Strewn(Sweets.Blueberry)];

    static Collage Strewn(Picture sweet) => new($"strewn {sweet.Name}", new(300, 240),
        (sweet, -90, -50, 62), (sweet, 0, -75, 62), (sweet, 90, -50, 62), (sweet, -45, 15, 62), (sweet, 50, 20, 62), (sweet, 0, 80, 62));

    protected internal override View View => IcyJuiceGame.Close;

    protected override async Task Steps()
    {
        const float size = 2.1f;
        var glass = Game.Glass;
        var (half, high) = (glass.Extent.X, glass.Extent.Y);
        var juice = new Afloat(glass);
        var tabs = new Tabs(this, beakers) { Goal = glass };
        var drops = new Particles(glass, Sprays.Spatter(Interface.JuiceDrop.Recoloured(Palette.Berry, Game.Fruit.Colour)), 0, high, order: 4);
        Offer(new Layer(juice, 0, 0.78f * high, 1.48f * half), creams, Slump);
        Offer(new Layer(juice, 0, 0.8f * high, 1.05f * half, order: 2), sprinkles, Tickle);
        Offer(new Layer(new Afloat(glass, 0.3f * half, order: -1), 0.2f * half, 0.88f * high, 1.1f * high), candies, Plunge);
        Offer(new Layer(glass, -0.85f * half, 0.8f * high, 0.95f * half, order: 3), fruits, Ring);
        Stand(pipkin: -610);
        Game.ShowFrog(Game, 500, size: 1.6f);
        glass.PutOn(this, -90, -420 + size * high);
        glass.Scale = new(size);
        await tabs.DecorateInTurn();
        await Next(withCamera: true);

        void Offer(Layer layer, Picture[] choices, Action landing) => tabs.Add(choices[0], choices, async choice =>
        {
            await choice.FlyTo(layer);
            landing();
            Alongside(Game.Spectacles.Show(choice.Picture));
        }).IsCalled = true;

        void Slump()
        {
            Play(Effects.ButterPlop);
            glass.Squash(0.15f, 0.5f);
        }

        // Some of them get into a nose.
        void Tickle()
        {
            Play(Effects.Sneeze);
            Game.Pipkin.Duck();
        }

        void Plunge()
        {
            Play(Effects.Splash);
            drops.Burst(16);
            Game.Pipkin.Duck();
            Game.Guest.Duck();
        }

        void Ring()
        {
            Play(Effects.GlassRing);
            glass.Wobble(9, 0.9f);
        }
    }
}
