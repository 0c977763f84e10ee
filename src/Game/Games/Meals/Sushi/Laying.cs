/*
 * Makes spoons for rice that share one picture of the full spoon, built once, and differ only in
 * their parent and place.
 */
namespace Pipkin.Games.Meals.Sushi;

/// <summary>What several of the tables share.</summary>
static class Laying
{
    static readonly Picture riceOnSpoon = new Collage("spoon with rice", Vessels.TableSpoon.Size, (Vessels.TableSpoon, 0, 0, Vessels.TableSpoon.Size.X), (Pantry.RiceHeapCooked, 0, -135, 235));

    public static Spoon RiceSpoon(Thing parent, float x, float y) =>
        new(parent, Vessels.TableSpoon, riceOnSpoon, x, y, 120) { Lies = 70, Sound = Effects.ButterPlop };
}
