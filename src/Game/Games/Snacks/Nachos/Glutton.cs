namespace Pipkin.Games.Snacks.Nachos;

/// <summary>
/// Who has been eaten up is hungry himself: the volcano comes up and swallows both friends, boats and all. Nobody is as hot as his dinner: out they fly again, with
/// olives on their hats, and after them comes a whole mountain of chips, which he wears from then on.
/// </summary>
sealed class Glutton : Thing
{
    const float Wide = 860, Foot = -325, Crater = 205, Peak = 860;
    const int Most = 4;                              // olives on a hat
    readonly Boat[] boats;
    readonly Particles chips;
    readonly Item body;
    int olives;

    public Glutton(NachosGame game, Particles chips, Boat[] boats) : base(game, 0, -1000, Layers.Friends + 4)
    {
        (this.boats, this.chips) = (boats, chips);
        body = NachosGame.AddVolcano(this, Vector2.Zero, Wide);
        (body.HasShadow, body.WhenTouched) = (false, Chuckle);
    }

    Vector2 Mouth => Position + new Vector2(0, Crater);

    /// <param name="plate">Up it goes on his head, and is the first that he swallows.</param>
    public async Task Devour(Thing plate)
    {
        Play(Effects.Splash);
        plate.MoveTo(0, 190, 0.5f, ease: Ease.Back);
        await MoveTo(0, Foot, 0.5f, ease: Ease.Back);
        plate.ScaleTo(0.3f, 0.4f);
        await plate.JumpTo(Mouth, 160, 0.4f, turn: 360);
        plate.IsVisible = false;
        Play(Effects.Gulp, speed: 0.5f);
        body.Squash(0.2f, 0.3f);
        Play(Effects.Whee, speed: 1.3f);
        await Task.WhenAll(boats.Select(Swallow));
        for (var chew = 0; chew < 3; chew++)
        {
            Play(Effects.Chew, speed: 0.6f);
            await body.Squash(0.16f, 0.2f);
        }
        foreach (var boat in boats)
        {
            boat.IsVisible = true;
            Alongside(boat.FlyHome());
        }
    }

    async Task Swallow(Boat boat)
    {
        boat.IsAway = true;
        boat.Rider.OpenMouth(0.5f);
        boat.ScaleTo(0.45f, 0.35f);
        await boat.JumpTo(Mouth, 260, 0.35f);
        boat.IsVisible = false;
        Play(Effects.Gulp, speed: 0.6f);
    }

    /// <summary>Out of the crater it grows, behind its rim and whoever leaps up for it, and olives fly as far as the hats.</summary>
    public Thing Hurl(Picture peak)
    {
        Play(Effects.Burp, speed: 0.7f);
        Play(Effects.ToasterPop);
        chips.Burst(30, chips.ToLocal(Mouth));
        body.Squash(-0.2f, 0.4f);
        if (olives < Most)
        {
            foreach (var boat in boats) Crown(boat.Rider);
            olives++;
        }
        var dish = new Thing(Parent!, Mouth.X, Mouth.Y - 135, Order - 2);
        var whole = new Image(dish, peak, width: Peak);
        whole.Position = new(0, whole.Height / 2);
        _ = new Particles(dish, Sprays.Steam, y: 0.8f * whole.Height, order: 2) { Flows = true };
        return dish;
    }

    /// <summary>It tickles when somebody eats from his head.</summary>
    public void Chuckle()
    {
        Play(Effects.Giggle, 0.6f, speed: 0.6f);
        body.Squash(0.06f, 0.3f);
    }

    void Crown(Character friend) =>
        Alongside(new Image(friend, Pictures.Olive, 0, 183 + 27 * olives, 140, order: 6 + olives) { Scale = new(1, 0.5f), LetsPressesThrough = true }.Hop(60, 0.5f));
}
