namespace Pipkin.Games.CoolTreats.IcyJuice;

/// <summary>
/// All that comes on the juice the frog keeps in his mouth. His tongue hangs out: a tug, and it opens like a blind, wider than he is; another one, and it is shut, and he has
/// what was left. So it has to be wider the next time. Who looks for flies everywhere never looks up there: each time it has brought one more of its family.
/// </summary>
sealed class Topping(IcyJuiceGame game) : Panel<IcyJuiceGame>(game)
{
    const float FrogAt = 140;
    static readonly float[] seats = [-0.41f, 0.41f, -0.3f, 0.3f];         // of flies, on his upper lip beside his eyes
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

    static float Grown(int meals) => 1.8f + 0.08f * meals;

    protected internal override View View => IcyJuiceGame.Close;

    protected override async Task Steps()
    {
        const float size = 2.1f;
        var (glass, frog, meals) = (Game.Glass, Game.Guest, 0);
        var (half, high) = (glass.Extent.X, glass.Extent.Y);
        var juice = new Afloat(glass);
        var drops = new Particles(glass, Sprays.Spatter(Interface.JuiceDrop.Recoloured(Palette.Berry, Game.Fruit.Colour)), 0, high, order: 4);
        Stand(pipkin: 815);
        Game.ShowFrog(FrogAt, Grown(0));
        glass.PutOn(this, -620, -420 + size * high);
        glass.Scale = new(size);
        var tip = new TongueTip(this, frog);
        await Offer(new Layer(juice, 0, 0.78f * high, 1.48f * half), creams, Slump);
        await Offer(new Layer(juice, 0, 0.8f * high, 1.05f * half, order: 2), sprinkles, Tickle);
        await Offer(new Layer(new Afloat(glass, 0.3f * half, order: -1), 0.2f * half, 0.88f * high, 1.1f * high), candies, Plunge);
        await Offer(new Layer(glass, -0.85f * half, 0.8f * high, 0.95f * half, order: 3), fruits, Ring);
        tip.Remove();
        await Next(withCamera: true);

        async Task Offer(Layer layer, Picture[] choices, Action landing)
        {
            var (width, size) = (1070 + 10 * meals, Grown(meals));
            var lips = new Vector2(FrogAt, frog.HeightAt(View, size) + size * frog.ToLocal(frog.Mouth).Y);
            var (low, apart) = (0.21f * width, 0.77f * width / choices.Length);
            var mouth = new Tray(this, choices, new(Pictures.FrogMaw, width, lips - new Vector2(0, 50), lips, apart - 8, TrayLook.Row(choices.Length, apart, y: -20))
                { Height = 2 * low, Grows = true, Noise = Effects.Boing }) { Goal = glass };
            tip.HangOut(mouth, lips, low);
            await Tugged(Voices.OpenIt);
            tip.Drop(low);
            foreach (var seat in seats.Take(meals + 1)) Alongside(Lodge(mouth, new(seat * width, low + 30)));
            await using (await mouth.TryOn(Lay))
            {
                await Tugged(Voices.CloseIt);
                tip.Drop(0);
            }
            Alongside(Munch(choices.Length));

            async Task Lay(TrayChoice choice)
            {
                await choice.FlyTo(layer);
                landing();
                Alongside(Game.Spectacles.Show(choice.Picture));
            }
        }

        // Good evening!
        async Task Lodge(Tray mouth, Vector2 place)
        {
            var fly = new Image(mouth, Pictures.Fly, place.X, place.Y, 120, order: -1) { IsVisible = false };
            fly.WhenTouched = () =>
            {
                Play(Effects.Giggle, speed: 1.5f);
                fly.Hop(40);
            };
            await After(0.3f);
            await fly.PopUp();
        }

        async Task Tugged(Sound words)
        {
            await tip.Flung(new(0, -110)).OrPressed(tip, frog).Saying(words);
            Play(Effects.Twang);
        }

        // The more he has had, the more there is of him.
        async Task Munch(int left)
        {
            frog.GrowTo(Grown(++meals));
            for (var i = 1; i < left; i++)
            {
                frog.Chew();
                await After(0.12f);
            }
            Play(meals % 2 == 0 ? Effects.Burp : Effects.Hiccup);
        }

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
        }

        void Ring()
        {
            Play(Effects.GlassRing);
            glass.Wobble(9, 0.9f);
        }
    }
}
