namespace Pipkin.Kit;

/// <summary>How somebody shows that it was good: what it says, and what its body does. Nobody else does the same.</summary>
/// <param name="Pitch">Of its giggle: large ones laugh lower.</param>
public sealed record Manners(Sound Cry, float Pitch, Func<Character, Task> Joy)
{
    static readonly Vector2 trunk = new(0.37f, 0.2f), nostril = new(0.1f, -0.1f), spikes = new(0, 0.35f);

    /// <summary>Cheeks like two balloons.</summary>
    public static readonly Manners Hamster = new(Effects.Peep, 1.1f, static async hamster => await hamster.Squash(0.16f, 0.7f));
    /// <summary>Drums with its foot, out of sight.</summary>
    public static readonly Manners Rabbit = new(Effects.Peep, 1.2f, static async rabbit => await rabbit.Shake(9, 0.6f));
    public static readonly Manners Cat = new(Effects.Meow, 1.1f, static cat => cat.LickLips());
    public static readonly Manners Fox = new(Effects.Yip, 1.1f, static async fox => await fox.Hop(90, 0.4f));
    /// <summary>Would it fall over now? No.</summary>
    public static readonly Manners Panda = new(Effects.Hum, 0.9f, static async panda => await panda.Wobble(14, 1.4f));
    public static readonly Manners Piglet = new(Effects.Oink, 1.15f, static async piglet => await piglet.Punch(0.12f, 0.4f));
    public static readonly Manners Frog = new(Effects.Croak, 0.95f, static async frog =>
    {
        await frog.Squash(0.14f, 0.25f);
        await frog.Hop(190, 0.5f);
    });
    public static readonly Manners Penguin = new(Effects.Honk, 1, static async penguin => await penguin.Wobble(11, 0.9f));
    /// <summary>All the others are blown aside.</summary>
    public static readonly Manners Lion = new(Effects.Roar, 0.9f, static async lion =>
    {
        lion.OpenMouth(0.9f);
        foreach (var other in lion.Others) other.Dodge(60 * MathF.Sign(other.Place.X - lion.Place.X), 1);
        await lion.Grow(0.1f, 0.9f);
    });
    public static readonly Manners Elephant = new(Effects.Toot, 0.75f, static async elephant =>
    {
        elephant.PuffOut(Interface.MusicNote, trunk, 5);
        await elephant.Grow(0.08f, 0.6f);
    });
    public static readonly Manners Crocodile = new(Effects.Snap, 0.85f, static async crocodile =>
    {
        for (var snap = 0; snap < 2; snap++)
        {
            crocodile.OpenMouth(0.08f);
            await After(0.17f);
        }
        await crocodile.Squash(0.06f, 0.3f);
    });
    /// <summary>A little of it stays on its spikes.</summary>
    public static readonly Manners Hedgehog = new(Effects.Squeak, 1.3f, static async hedgehog =>
    {
        hedgehog.PuffOut(Interface.Crumb, spikes, 7);
        await hedgehog.Punch(0.14f, 0.5f);
    });
    /// <summary>Its wool is twice as thick, and comes down again.</summary>
    public static readonly Manners Sheep = new(Effects.Baa, 1.05f, static async sheep =>
    {
        sheep.PuffOut(Interface.SteamPuff, spikes, 3);
        await sheep.Squash(-0.1f, 0.8f);
    });
    /// <summary>It is a long way down.</summary>
    public static readonly Manners Giraffe = new(Effects.Gulp, 0.9f, static async giraffe => await giraffe.Grow(0.16f, 1));
    public static readonly Manners Monkey = new(Effects.Chatter, 1.2f, static async monkey =>
    {
        for (var hop = 0; hop < 3; hop++) await monkey.Hop(70 + 30 * hop, 0.25f);
    });
    public static readonly Manners Dragon = new(Effects.Hiccup, 0.95f, static async dragon =>
    {
        dragon.PuffOut(Interface.Flame, nostril, 3);
        await dragon.Hop(60, 0.3f);
    });
    public static readonly Manners Toucan = new(Effects.Squawk, 1.1f, static async toucan => await toucan.Shake(7, 0.5f));
    /// <summary>The counter trembles, and everybody on it.</summary>
    public static readonly Manners Hippo = new(Effects.HoHo, 0.7f, static async hippo =>
    {
        foreach (var other in hippo.Others) other.Hop(45, 0.3f);
        await hippo.Squash(0.1f, 0.6f);
    });
    public static readonly Manners Duck = new(Effects.Quack, 1.35f, static async duck => await duck.Wobble(8, 0.6f));
    public static readonly Manners Cow = new(Effects.Moo, 0.8f, static cow => cow.LickLips());
    /// <summary>Shakes itself from its nose to its tail.</summary>
    public static readonly Manners Dog = new(Effects.Bark, 1, static async dog =>
    {
        await dog.Hop(60, 0.25f);
        await dog.Shake(16, 0.6f);
    });
    /// <summary>It wasn't me.</summary>
    public static readonly Manners Raccoon = new(Effects.Chirr, 1.05f, static async raccoon =>
    {
        raccoon.Glance(raccoon.Place + new Vector2(600 * MathF.Sign(raccoon.Place.X), 500), 1.2f);
        await raccoon.Dodge(-25 * MathF.Sign(raccoon.Place.X), 1.2f);
    });
}
