namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>How a penguin eats: in one gulp. And then it can be watched on its way down.</summary>
sealed class Gullet
{
    const float Wide = 330 * 520 / 452f, Room = 150, Rim = -212, Paws = 8;
    /// <summary>How large he is after each burger, and how full. The fourth is the first again.</summary>
    static readonly (float Size, float Full)[] fills = [(0.9f, 1), (0.78f, 1.3f), (0.68f, 1.5f)];
    readonly Character penguin;
    readonly Image head, scarf, belly;
    int meals;

    public Gullet(Character penguin)
    {
        this.penguin = penguin;
        head = Shape(Pictures.PenguinBurgerHead, Wide, order: 3);
        scarf = Shape(Pictures.PenguinBurgerScarf, Wide, order: 3);
        belly = Shape(Pictures.BurgerBelly, 470, order: -1);
        (belly.Position, belly.Scale) = (new(0, Rim), new(0.6f, 0));
    }

    Image Shape(Picture picture, float width, int order) => new(penguin, picture, width: width, order: order) { IsVisible = false };

    /// <summary>Something small flies into his beak, and down it goes.</summary>
    public async Task Snap(Picture snack, Vector2 from)
    {
        penguin.Play(Effects.WhooshOut);
        await penguin.Swallow(new Image(penguin.Scene, snack, from.X, from.Y, 90, Layers.Friends) { LetsPressesThrough = true });
        penguin.Squash(0.08f, 0.5f);
        penguin.Cheer(1);
    }

    /// <summary>A whole burger goes down: first his head has its shape, then his scarf, and then his tummy.</summary>
    public async Task Swallow()
    {
        await Bulge(head, pitch: 1);
        await Bulge(scarf, pitch: 0.85f);
        penguin.Play(Effects.Gulp, speed: 0.7f);
        penguin.Play(Effects.Boing, delay: 0.1f);
        var (size, full) = fills[meals % fills.Length];
        if (meals++ > 0 && full == 1) Alongside(LiftOff());
        await Stand(size, full);
        belly.Squash(0.15f, 0.8f);
        penguin.Cheer(3);
    }

    /// <summary>As much as that has to come out again, and it takes him up to the stars.</summary>
    async Task LiftOff()
    {
        penguin.Play(Effects.Burp, speed: 0.8f);
        penguin.Play(Effects.Whee, delay: 0.2f);
        ((Game)penguin.Scene).Celebration.Burst(penguin.Mouth, 40);
        await penguin.Hop(1100, 1.3f);
        penguin.Play(Effects.Boing);
        penguin.Squash(0.25f, 0.6f);
    }

    async Task Bulge(Image shape, float pitch)
    {
        penguin.Play(Effects.Gulp, speed: pitch);
        (shape.IsVisible, shape.Scale) = (true, new(0.85f, 1.1f));
        await shape.ScaleTo(1, 0.3f, ease: Ease.Back);
        await After(0.3f);
        await shape.Squash(0.06f, 0.25f);
        shape.IsVisible = false;
    }

    /// <summary>He bounces on his own tummy as on a ball, and it is gone.</summary>
    public async Task Digest()
    {
        penguin.Play(Effects.Boing);
        belly.Squash(0.25f, 0.45f);
        await penguin.Hop(70, 0.45f);
        penguin.Play(Effects.Burp);
        penguin.OpenMouth(0.6f);
        await Stand(size: 1, full: 0);
        belly.IsVisible = false;
    }

    /// <summary>Behind the counter, so large, and so full: his tummy lifts him up.</summary>
    async Task Stand(float size, float full)
    {
        const float seconds = 0.6f;
        var view = ((Game)penguin.Scene).View;
        var tall = size * view.Friend;
        var down = full * Room + MathF.Max(0, full - 1) * (belly.Height - Room);
        belly.IsVisible = full > 0 || belly.IsVisible;
        belly.ScaleTo(new Vector2(0.6f + 0.4f * full, full), seconds);
        belly.MoveTo(0, Rim - down + full * belly.Height / 2, seconds);
        penguin.ScaleTo(tall, seconds);
        await penguin.MoveTo(penguin.Rest.X, view.Back - Paws - tall * (Rim - down), seconds);
    }
}
