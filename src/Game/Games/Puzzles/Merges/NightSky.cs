namespace Pipkin.Games.Puzzles.Merges;

/// <summary>
/// Over the sea. Yellow and round, that must be a lemon ice, and yellow and crooked a banana: the panda swallows the sun, then the moon, and shines himself.
/// Each ice that melts in the dark leaves a star of its colour.
/// </summary>
sealed class NightSky : Thing
{
    const float Sun = 205, Moon = 190, Cradle = 185;
    readonly Game game;
    readonly Character panda;
    readonly Image night, moon, light, cloud;
    readonly Queue<Image> stars = new();
    int lit;
    float shine = 0.9f;                              // of who has swallowed the sun

    public NightSky(Game game) : base(game, order: Layers.Backdrop + 1)
    {
        (this.game, panda) = (game, game.Guest);
        cloud = new(this, Art.Garden.Cloud, 240, 350, 400, order: -1) { IsFixed = true, IsVisible = false };
        night = new(this, Pictures.PierNight, width: 1920) { IsFixed = true, Opacity = 0 };
        moon = new(this, Pictures.Moon, 240, 290, Moon, order: 1) { IsVisible = false, Turn = -50 };
        light = new(panda, Interface.Glow, 0, -40, 700, order: -5) { LetsPressesThrough = true, Opacity = 0 };
    }

    /// <summary>However large the panda is there, it doesn't grow lighter.</summary>
    public Motion SeenFrom(View view, float seconds = 0, float size = 1)
    {
        light.ScaleTo(shine / (size * view.Friend), seconds);
        return view.Show(night, seconds);
    }

    public async Task LoseSun()
    {
        SeenFrom(game.View);
        var sun = new Image(this, Art.Garden.Sun, cloud.Position.X, cloud.Position.Y, Sun, order: 1) { IsVisible = false };
        await sun.PopUp();
        await Feed(sun);
        await night.FadeTo(1, 0.5f);
        cloud.IsVisible = true;                      // where it was
        await moon.PopUp();
    }

    public async Task LoseMoon()
    {
        await Feed(moon);
        shine = 1.2f;
        await light.ScaleTo(shine / game.View.Friend, 0.5f).Yields();
    }

    async Task Feed(Image meal)
    {
        panda.Glance(meal.Place, 1);
        meal.ScaleTo(0.7f, 0.3f);
        await meal.MoveTo(ToLocal(panda.Mouth) - new Vector2(250, 20), 0.35f);      // from the side: his eyes stay free
        await panda.Swallow(meal, 0, 0.35f);
        Play(Effects.Switch);
        light.FadeTo(1, 0.5f);
    }

    public async Task Light(Vector2 from, Palette flavour)
    {
        var place = lit++;
        await Until(() => night.Opacity > 0);
        var star = new Image(this, Interface.StarYellow.Recoloured(Palette.Butter, flavour), width: 84, order: 2) { Position = ToLocal(from), IsOnTop = true };
        stars.Enqueue(star);
        await star.JumpTo(new(95 * place - 620, place % 2 == 0 ? 320 : 235), 200, 0.7f, turn: 360);
        star.IsOnTop = false;
        Play(Effects.Chime, speed: 0.8f + 0.08f * place);
    }

    /// <summary>The next star comes down onto this.</summary>
    public async Task Fall(Image ice)
    {
        if (!stars.TryDequeue(out var star)) return;
        star.PutOn(ice);
        star.ScaleTo(0.6f * star.Scale, 0.3f);
        await star.MoveTo(0, 0, 0.3f, ease: Ease.In);
    }

    /// <summary>Two hiccups: the moon is a cradle, the sun lies down in it, and it is day.</summary>
    public async Task GiveBack(Thing tower, float top)
    {
        await Return(Pictures.Moon, Cradle, 10, order: 20);
        night.FadeTo(0, 0.7f);
        light.FadeTo(0, 0.7f);
        var sun = await Return(Art.Garden.SunLaughing, 0.72f * Sun, 38, order: 21);
        sun.WhenTouched = () => sun.Play(Effects.Giggle);

        async Task<Image> Return(Picture look, float width, float above, int order)
        {
            Play(Effects.Hiccup);
            panda.OpenMouth(0.7f);
            panda.Hop(80);
            var light = new Image(tower, look, width: width, order: order) { Position = tower.ToLocal(panda.Mouth), IsOnTop = true };
            await light.JumpTo(new(0, top + above), 200, 0.4f);
            light.IsOnTop = false;
            return light;
        }
    }
}
