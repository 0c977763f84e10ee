namespace Pipkin.Engine;

/// <summary>Presses, grabs and drops without sense, but for what leads out of the game. It may delay a game, never break it.</summary>
public sealed class RestlessChild(Loop loop, int seed)
{
    readonly Random random = new(seed);

    public void Fidget()
    {
        if (loop.Top is not { } scene) return;
        var at = random.Next(3) == 0 ? Anywhere() : Something(scene);
        if (Leaves(scene, at)) return;
        loop.Pointer.Press(at);
        switch (random.Next(5))
        {
            case 0 when loop.Top == scene && !Leaves(scene, at):
                loop.Pointer.Release(); loop.Pointer.Press(at); loop.Pointer.Release(); loop.Pointer.Press(at);
                break;
            case 1: loop.Pointer.Move(Anywhere()); Wait(); break;
            case 2: Drag(at, loop.Top is { } now ? Something(now) : at); break;
            case 3: Drag(at, new(5000, 5000)); break;
            case 4: Wait(); break;
        }
        loop.Pointer.Release();
        Wait();
    }

    void Drag(Vector2 from, Vector2 to)
    {
        for (var i = 1; i <= 5; i++)
        {
            loop.Pointer.Move(Vector2.Lerp(from, to, i / 5f));
            if (random.Next(2) == 0) Wait();
        }
    }

    // The way out has a test of its own.
    static bool Leaves(Scene scene, Vector2 at) => scene.Offers.Exists(offer => offer.Leaves && offer.Things.Any(thing => thing.Covers(at, Pointer.Finger)));

    void Wait() { for (var i = random.Next(12); i > 0; i--) loop.Frame(random.Next(20) == 0 ? 3 : 1 / 60f); }
    Vector2 Anywhere() => new(random.Next(-1000, 1000), random.Next(-560, 560));

    Vector2 Something(Scene scene)
    {
        if (scene.Offers.Count > 0 && random.Next(3) > 0 && scene.Offers[random.Next(scene.Offers.Count)].Things.FirstOrDefault() is { } offered) return offered.Place;
        Thing thing = scene;
        while (thing.Children.Count > 0 && (thing == scene || random.Next(4) > 0)) thing = thing.Children[random.Next(thing.Children.Count)];
        return thing.Place;
    }
}
