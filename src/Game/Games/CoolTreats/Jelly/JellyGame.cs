namespace Pipkin.Games.CoolTreats.Jelly;

/// <summary>A tall jelly that takes off everybody who looks at it.</summary>
public sealed class JellyGame : Game
{
    const float Ledge = 118;
    /// <summary>From a little nearer than usual.</summary>
    internal static readonly View Outlook = new(-70, new(1, 1.1f), 1.2f);
    static readonly Palette[] colours = [Palette.Orange, Palette.Leaf, Palette.Plum, Palette.Berry, Palette.Sky, Palette.Pink];

    public JellyGame(App app) : base(app, Backgrounds.DiningTable)
    {
        _ = new Image(Wall!, CoolTreats.Jelly.Pictures.JellyTable, width: 1920) { IsFixed = true };       // the table, too
        for (var i = 0; i < colours.Length; i++) Stand(i);
        Audience = new(this);
        Treat = Plate = new(this, 0, -70) { IsVisible = false };
    }

    internal Audience Audience { get; }
    internal Plateful Plate { get; }
    public override string EventName => "Jelly";
    protected override Panel[] LayTables() => [new Making(this)];
    /// <summary>The table's edge is low, so that all of them have room above it.</summary>
    protected override View PartyView { get; } = new(-130, new(1, 1.2f), 0.6f);

    /// <summary>What they have made is a bouncy castle first.</summary>
    protected override Tasting Taste(Thing treat)
    {
        Audience.MoveTo(0, PartyView.Back - Tabletop.Back, 0.6f);
        Alongside(Plate.Jelly.Become(Twin.Castle, Plate.Jelly.Place));
        Bounce();
        return new Spoonfuls(Plate, Audience, Friends);
    }

    void Bounce()
    {
        Plate.SwellUp();
        Audience.Bounces = true;
    }

    protected override Character[] Friends => [Pipkin, .. Audience.Friends];

    /// <summary>In this room there is jelly on every ledge, and each of them has a note of its own.</summary>
    void Stand(int number)
    {
        var x = -255 + 130 * number + (number < 4 ? 0 : 140);        // beside the plant
        var jelly = new Image(Wall!, Sweets.JellyDomeRed.Recoloured(Palette.Berry, colours[number]), x, Ledge, 112) { Opacity = 0.8f };
        jelly.Position += new Vector2(0, 0.5f * jelly.Height);
        jelly.WhenTouched = () =>
        {
            this.PlayNote(Effects.Boing, number);
            jelly.Wobble(14, 1);
        };
    }

    /// <summary>It goes on wobbling, handle and all, long after it has landed.</summary>
    protected override async Task Bring(Thing thing)
    {
        await thing.DropIn();
        thing.Wobble(7, 1.6f);
    }

    /// <summary>Under the finger it is still at once. Somebody else isn't.</summary>
    protected override void Taken(Thing thing)
    {
        Play(Effects.Boing);
        Pipkin.Wobble(6, 0.9f);
    }

    protected override async Task Finale()
    {
        foreach (var friend in Friends) friend.PutOn(Audience);
        await Audience.Gather();
    }

    /// <summary>It bounces off the table on its way, and is so small when it arrives that a face is still seen.</summary>
    protected internal override Task HandOver(Thing mouthful, Character friend)
    {
        mouthful.ScaleTo(0.6f * mouthful.Scale, 0.4f);
        return mouthful.BounceTo(friend, low: 170);
    }

    /// <summary>Whoever has eaten that is a jelly himself, one after the other. And there is the castle again: off they go.</summary>
    protected internal override async Task LastBite()
    {
        await Task.WhenAll(Friends.OrderBy(static friend => friend.Place.X).Select((friend, i) => Audience.BecomeJelly(friend, Plate.Jelly.Colour, delay: 0.15f * i)));
        var castle = new Jelly(Plate, 0, Plateful.Foot, Twin.Castle) { WhenTouched = () => Play(Effects.Giggle) };
        castle.Set(colours[(Array.IndexOf(colours, Plate.Jelly.Colour) + 1) % colours.Length]);       // another helping, another colour
        Bounce();
        castle.Rise();
        await After(0.5f);
    }
}
