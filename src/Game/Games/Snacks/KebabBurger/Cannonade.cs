namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>
/// A burger as large as a house, and a cannon. The finger aims, lets go, and boom: whoever looked out of the cannon is in the burger, and eats. The other one climbs into
/// the cannon meanwhile.
/// </summary>
sealed class Cannonade : Thing
{
    const int Shots = 9, Stars = 6;
    const float Size = 0.66f, Wide = 880, Hole = 132;
    static readonly Vector2 middle = new(270, -75), stand = new(-625, -325), muzzle = new(268, 232);        // where somebody looks out of it
    static readonly Vector2 inside = new(235, 215);  // how far from the middle of the burger there is room for somebody
    static readonly Picture look = Filling.Small("kebab burger as large as a house", Filling.BunBottom, Filling.Lettuce, new(Mains.LayerKebab, 0.175f, Voices.Kebab),
        Filling.Cheese, Filling.Tomato, Filling.BunTop);
    readonly KebabBurgerGame game;
    readonly Dictionary<Character, Image> collars = [];          // in the burger nobody sees how short he is
    readonly Image cave;                             // what is behind the burger's front
    readonly Bites burger;
    readonly Image cannon;
    readonly Image[] stars;                          // on the way of who is going to fly
    readonly HashSet<Character> flying = [];
    Character? loaded;
    Image? next;                                     // burger
    int shots;

    public Cannonade(KebabBurgerGame game) : base(game)
    {
        (this.game, IsVisible, IsFixed) = (game, false, true);
        cave = new(this, look, middle.X, middle.Y, Wide - 16) { Tint = Palette.Honey.Base };
        burger = new(this, middle.X, middle.Y, Hole, order: 1);
        _ = new Image(burger, look, width: Wide);
        cannon = new(this, Pictures.Cannon, stand.X, stand.Y, 620, order: 5);
        stars = [.. Enumerable.Range(0, Stars).Select(i => new Image(this, Interface.StarYellow, width: 38 + 6 * i, order: 8) { IsVisible = false, LetsPressesThrough = true })];
    }

    bool IsOver => shots >= Shots;
    Vector2 Muzzle => ToLocal(cannon.ToScene(muzzle));
    Character Other(Character friend) => friend == game.Guest ? game.Pipkin : game.Guest;

    /// <summary>Pipkin is the first, and the lion has been there before.</summary>
    public async Task Begin()
    {
        IsVisible = true;
        foreach (var friend in (Character[])[game.Pipkin, game.Guest])
        {
            friend.PutOn(this);
            (friend.IsVisible, friend.IsOnItsFeet) = (true, false);
            collars[friend] = new(friend, Mains.LayerLettuce, 0, -195, 400, order: 4) { LetsPressesThrough = true };
            friend.ScaleTo(Size, 0.3f);
        }
        Alongside(Load(game.Pipkin));
        await Land(game.Guest, middle + new Vector2(170, 60));
    }

    async Task Load(Character friend)
    {
        await Until(() => !flying.Contains(friend));
        flying.Add(friend);
        (friend.Order, collars[friend].IsVisible) = (4, false);
        friend.TurnTo(-42, 0.3f);
        await friend.JumpTo(Muzzle, 260, 0.35f);
        flying.Remove(friend);
        Play(Effects.DropSoft);
        loaded = friend;
    }

    /// <summary>Splat, and he has his mouth full.</summary>
    async Task Land(Character friend, Vector2 place)
    {
        flying.Add(friend);
        (friend.Order, collars[friend].IsVisible) = (6, true);
        friend.OpenMouth(0.6f);
        await friend.JumpTo(place, 190, 0.4f, turn: 360);
        flying.Remove(friend);
        (friend.Turn, friend.Order) = (0, 3);
        Play(Effects.ButterPlop, speed: 0.7f);
        burger.Squash(0.04f, 0.4f);
        game.Celebration.Burst(friend.Place, 16);
        await Eat(friend);
    }

    async Task Eat(Character friend)
    {
        if (burger.Nearest(friend.Mouth) is { } bite) await friend.Taste(burger.BiteOff(bite, isHeld: true));
    }

    async Task Shoot(Vector2 place)
    {
        await Until(() => loaded is not null || IsOver);
        if (IsOver || loaded is not { } friend) return;
        loaded = null;
        shots++;
        Fire();
        Alongside(Load(Other(friend)));
        await Land(friend, Vector2.Clamp(ToLocal(place), middle - inside, middle + inside));
    }

    void Fire()
    {
        Play(Effects.Drum, speed: 0.8f);
        Play(Effects.StarBurst);
        game.Celebration.Burst(ToScene(Muzzle), 30);
        cannon.Dodge(-70, 0.5f);
        cannon.Squash(0.15f);
    }

    /// <summary>
    /// There is one more burger, and the lion wants to be the first on it. Boom! But that is candy floss. He himself comes out a little later, and a little darker.
    /// </summary>
    public async Task Misfire(StandIn floss)
    {
        var (lion, pipkin) = (game.Guest, game.Pipkin);
        await Until(() => loaded is not null && flying.Count == 0);
        foreach (var part in (Thing[])[cave, burger]) part.MoveTo(middle.X, -1300, 0.5f, ease: Ease.In);
        loaded = null;
        (pipkin.Turn, pipkin.Order, collars[pipkin].IsVisible) = (0, 6, true);
        pipkin.JumpTo(new(middle.X - 190, 315), 330, 0.8f);
        next = new(this, look, middle.X, 1100, 720, order: 1);
        next.MoveTo(middle.X, -150, 0.7f, ease: Ease.Bounce);
        await Load(lion);
        loaded = null;
        Play(Effects.DrumRoll);
        await cannon.Shake(10, 0.5f);
        lion.IsVisible = false;
        Fire();
        floss.PutOn(this);
        (floss.IsVisible, floss.Position, floss.Order, floss.Scale, floss.Turn) = (true, Muzzle, 0, new(1.1f), 0);
        await floss.JumpTo(new(middle.X + 90, 305), 120, 0.5f, turn: 360);
        pipkin.OpenMouth(1);
        await After(0.5f);
        Play(Effects.Hiccup);
        Fire();
        game.Singe();
        lion.IsVisible = true;
        lion.Hop(120);
        floss.LoseEar();
        pipkin.Cheer();
    }

    /// <summary>It stands below whoever is up there.</summary>
    public Thing Uncover(Picture food)
    {
        const float wide = 790, top = 212;
        var dish = new Thing(this, middle.X, top - 0.47f * wide, order: 2);
        _ = new Image(dish, food, width: wide);
        if (next!.Opacity == 1)                      // soon they will need something else to stand on
        {
            next.FadeTo(0, 0.2f, delay: 0.2f);
            new Image(this, Pictures.HighTrapeze, middle.X - 50, 900, 560, order: -1) { LetsPressesThrough = true }.MoveTo(middle.X - 50, 397, 0.5f, ease: Ease.Back);
        }
        Play(Effects.DrumRoll);
        Fire();
        foreach (var friend in collars.Keys) friend.Hop(120);
        return dish;
    }

    protected override void Advance(float seconds)
    {
        if (!IsVisible) return;
        var aim = loaded is null ? null : Scene.Loop.Pointer.Leads;
        var goal = aim - cannon.Place is { } way ? Math.Clamp(float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) - 22, -22, 24) : 0;
        cannon.Turn = float.Lerp(cannon.Turn, goal, Ease.Follow(12 * seconds));
        if (loaded is not null) loaded.Position = Muzzle;
        foreach (var star in stars) star.IsVisible = aim is not null;
        if (aim is not { } place) return;
        var (from, to) = (Muzzle, ToLocal(place));
        foreach (var (i, star) in stars.Index())
        {
            var part = (i + 1f) / Stars;
            star.Position = Vector2.Lerp(from, to, part) + new Vector2(0, 4 * 190 * part * (1 - part));
        }
    }

    /// <summary>Who sits in the burger and is touched eats on there. Any other touch is a shot.</summary>
    public sealed class Aiming(Cannonade ring) : Tasting
    {
        public override bool IsOver => ring.IsOver;
        public override Vector2 Nearest(Vector2 place) => ring.ToScene(ring.Muzzle);

        public override async Task Shown(Thing hand)
        {
            await hand.MoveTo(middle + new Vector2(-60, 40), 0.8f, ease: Ease.InOut);
            await ring.Shoot(middle);
        }

        public override Task Give(Character friend, Vector2? near)
        {
            if (near is not null || friend == ring.loaded) return ring.Shoot(near is null ? middle : ring.Scene.Loop.Pointer.Place);
            ring.shots++;
            return ring.Eat(friend);
        }
    }
}
