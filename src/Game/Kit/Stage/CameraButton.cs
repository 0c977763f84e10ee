using SkiaSharp;
namespace Pipkin.Kit;

/// <summary>Takes pictures of a finished dish, without buttons and trays, for the album.</summary>
sealed class CameraButton : Image
{
    const int HighestSeen = Layers.Controls - 2;     // trays lie just beneath the buttons
    static readonly Vector2 house = new(-875, 455);  // the button that leads home, where the album is
    readonly Panel panel;

    public CameraButton(Panel panel, float x, float y) : base(panel, Interface.ButtonCamera, x, y, 150, Layers.Controls) =>
        (this.panel, IsVisible) = (panel, false);

    Game Game => (Game)Scene;

    public void Open()
    {
        Alongside(this.PopUp());
        Allow(Pressed().TakesBack(), Take);
    }

    async Task Take()
    {
        const float shown = 3;                       // seconds, together with the pose
        Game.Loop.Hints?.Wait(shown);
        Scene.Speaker.Say(Voices.SayCheese);
        foreach (var friend in Friends) friend.Cheer();
        await After(0.9f);
        var picture = Shoot();
        var saving = Game.App.Backstage.Photos.Add(picture);
        Play(Effects.Camera);
        Alongside(Flash());
        Alongside(Show(picture, saving));
    }

    IEnumerable<Character> Friends => Scene.Children.OfType<Character>().Where(static friend => friend.IsVisible);

    /// <summary>For the length of a flash the dish is larger, and all stand close to it: together they fill the picture.</summary>
    Snapshot Shoot()
    {
        var (dish, friends) = (Game.Treat ?? Game.Dish, Friends.OrderBy(static friend => friend.Place.X).ToArray());
        var (foot, size, places) = (dish.ToScene(dish.Outline().Low), dish.Scale, friends.Prepend<Thing>(dish).Select(static thing => thing.Position).ToArray());
        Thing[] middle = [dish, .. panel.Children.OfType<Character>().Where(static friend => friend.IsVisible)];      // who is busy with it stays there
        if (friends.Length < 3)                      // more of them stand all round it
        {
            dish.Scale *= Math.Clamp((540 - foot.Y) / (dish.ToScene(dish.Outline().High).Y - foot.Y), 1, 1.4f);         // all of it stays in the picture
            dish.Position += new Vector2(0, foot.Y - dish.ToScene(dish.Outline().Low).Y);
            for (var i = 0; i < friends.Length; i++) Join(friends[i], middle, side: i == 0 && (friends.Length > 1 || friends[i].Place.X < dish.Place.X) ? -1 : 1);
        }
        Vector2[] corners = [.. friends.Prepend<Thing>(dish).SelectMany(Corners)];
        var (low, high) = (corners.Aggregate(Vector2.Min), corners.Aggregate(Vector2.Max));
        var zoom = MathF.Max(1, 0.96f * MathF.Min(1920 / (high.X - low.X), 1080 / (high.Y - low.Y)));
        var free = (1 - 1 / zoom) * new Vector2(960, 540);           // so far from the middle nothing but the kitchen is seen
        var picture = new Snapshot(Scene, HighestSeen, Vector2.Clamp((low + high) / 2, -free, free), zoom);
        dish.Scale = size;
        foreach (var (thing, place) in friends.Prepend<Thing>(dish).Zip(places)) thing.Position = place;
        return picture;

        static IEnumerable<Vector2> Corners(Thing thing)
        {
            var (low, high) = thing.Outline();
            return [thing.ToScene(low), thing.ToScene(high)];
        }
    }

    /// <summary>As near as what is in the middle hides nothing of a face.</summary>
    static void Join(Character friend, Thing[] middle, int side)
    {
        const float farthest = 640, nearest = 250, step = 15;
        for (var x = farthest; x > nearest && !IsHidden(-0.4f) && !IsHidden(0) && !IsHidden(0.4f); x -= step)
            friend.Position = new(middle[0].Place.X + side * x, friend.Position.Y);

        bool IsHidden(float height)
        {
            var cheek = friend.ToScene(-0.8f * side * friend.Extent.X, height * friend.Extent.Y);
            return Array.Exists(middle, thing => thing.Covers(cheek));
        }
    }

    async Task Flash()
    {
        var light = new Veil(Scene, SKColors.White, Layers.Celebration) { LetsPressesThrough = true };
        await light.FadeTo(0, 0.5f, ease: Ease.In).AndGone();
    }

    /// <summary>The print is admired, and flies home; one that couldn't be saved falls down.</summary>
    async Task Show(Snapshot picture, Task<bool> saving)
    {
        var print = new Print(panel, 0, 0, 1150, Layers.Controls + 1) { LetsPressesThrough = true, IsOnTop = true };
        _ = new Image(print, picture, 0, print.Middle, print.Inside);
        print.TurnTo(-6, 0.6f);
        await print.ScaleTo(0.75f, 0.6f, ease: Ease.Back);
        await After(0.9f);
        await Until(() => saving.IsCompleted);
        if (saving.Result)
        {
            Play(Effects.WhooshOut);
            print.ScaleTo(0.05f, 0.6f);
            await print.MoveTo(house, 0.6f, ease: Ease.In);
            Game.Celebration.Burst(house, 8);
        }
        else
        {
            Scene.Speaker.Say(Voices.OopsTryAgain);
            print.TurnTo(-70, 0.7f);
            await print.MoveTo(0, -1100, 0.7f, ease: Ease.In);
        }
        print.Remove();
    }
}
