namespace Pipkin.Games.Desserts.Churros;

/// <summary>A shooting gallery: a ball of dough flies at whatever the child touches, and a finger that runs along hits them all. Castanets lead from kind to kind.</summary>
static class Gallery
{
    const float Disc = 192, Apart = 204, High = 92;

    public static TabsLook Castanets { get; } = new(Pictures.Castanet, 122, new(0, 44), new(0, 900), TrayLook.Row(4, 148), Targets) { Icon = 62, Noise = Effects.Castanet };

    static TrayLook Targets(int count)
    {
        var upper = (count + 1) / 2;
        Vector2[] places = [.. TrayLook.Row(upper, Apart, y: High), .. TrayLook.Row(count - upper, Apart, y: -High)];
        var picture = new Collage($"{count} targets", new(3.2f * Apart, 430), [.. places.Select(static place => (Pictures.Target, place.X, place.Y + 8, Disc))]);
        return new(picture, picture.Size.X, new(0, 290), new(0, 900), 124, places) { IsPlayed = true };
    }

    /// <summary>Tock! The target spins, and what was on it may fly.</summary>
    public static async Task Hit(Image target)
    {
        const float seconds = 0.14f;
        var (scene, aim) = (target.Scene, target.Place);
        var ball = new Image(scene, Mains.DoughBall, aim.X / 3, -620, 230, Layers.Controls) { LetsPressesThrough = true };
        ball.ScaleTo(0.3f, seconds);
        await ball.MoveTo(aim, seconds, ease: Ease.Linear).AndGone();
        scene.Play(Effects.Knock);
        Alongside(Spin());

        async Task Spin()
        {
            var disc = new Image(scene, Pictures.Target, aim.X, aim.Y + 8, Disc, Layers.Controls - 1) { LetsPressesThrough = true };
            foreach (var side in new[] { -1, 1, -1, 1 }) await disc.ScaleTo(new Vector2(side, 1), 0.09f);
            disc.Remove();
        }
    }
}
