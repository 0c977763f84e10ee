namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>
/// Whatever the child takes off the piglet's plates hops onto his hat, and falls into the tub before his nose. He would have liked to keep some of it, and
/// so he gets in himself, in a swimming ring, and splashes round until all is mixed.
/// </summary>
sealed class Balancing : Panel<PancakeGame>
{
    static readonly MixingTool swimmer = new(Afloat(Faces.Piglet.Happy), 443, Loops.Stir, Afloat(Faces.Piglet.Hungry)) { Lies = 0, IsSolid = true };
    readonly Vessel bowl;
    readonly Waiter waiter;
    readonly Portion[] things;
    readonly Mixing mixing;

    public Balancing(PancakeGame game) : base(game)
    {
        Stand(pipkin: -745, guest: 110);
        bowl = new(this, PancakeGame.Trampoline, 110, -240, 540, order: 2);
        waiter = new(this, game.Guest);
        Portion flour = waiter.Load(0, Ingredient.Flour, bowl), egg1 = waiter.Load(0, Ingredient.Egg, bowl), sugar = waiter.Load(0, Ingredient.Sugar, bowl);
        Portion oil = waiter.Load(1, Ingredient.Oil, bowl), egg2 = waiter.Load(1, Ingredient.Egg, bowl), salt = waiter.Load(1, Ingredient.Salt, bowl);
        things = [sugar, waiter.Load(1, Ingredient.Milk, bowl), salt, egg1, egg2, oil, flour];       // always from the top
        Content[] looks = [bowl.Fill(Vessels.BowlFillHalfMixed), bowl.Fill(Vessels.BowlFillBatter)];
        mixing = new(this, swimmer, bowl, -410, -210, looks);
        ComeLater(bowl);
    }

    static Collage Afloat(Picture face) => new($"{face.Name} afloat", new(580, 718), (face, 0, 0, face.Size.X), (Pancake.Pictures.SwimmingRing, 0, -215, 560));

    protected override async Task Steps()
    {
        await bowl.Enter();
        await Game.Guest.Enter();
        var standing = things.Length;
        await Each(things, left => Any(OneOf(left, goodMove: left[0]).DroppedOn(bowl), bowl.PressedFor(() => left[0]), Game.Guest.PressedFor(() => left[0]))
            .Saying(left[0].Kind.Name), thing => { Alongside(HopOff(thing, --standing)); });
        await Until(() => !Game.Guest.IsVisible);
        Look(View.Closer);
        Stand(pipkin: -610);
        bowl.ScaleTo(1.2f, 0.5f);
        bowl.MoveTo(110, -290, 0.5f);          // so that the swimmer has room above it
        await mixing.Run(2.5f);
        Alongside(Toss());
        await Next();
    }

    async Task HopOff(Portion thing, int left)
    {
        using var errand = new Errand(thing, bowl);
        thing.PutOn(this);
        thing.IsOnTop = true;
        thing.NameAloud();
        waiter.Totter(left);
        var hat = Game.Guest.ToScene(0, Game.Guest.Extent.Y);
        await thing.JumpTo(hat + new Vector2(0, 0.4f * thing.Height), 180, 0.4f, turn: 360);
        thing.Turn = 0;
        Play(Effects.Boing, speed: 1.6f - 0.1f * left);
        Game.Guest.Squash(0.12f);
        if (left == 0) Game.Guest.IsVisible = false;
        await thing.Spill(bounce: 500);
    }

    /// <summary>It is a very large pancake already: up, over and over, and past both of his plates.</summary>
    async Task Toss()
    {
        var batter = new Image(this, Sweets.PancakeRaw, width: bowl.Surface) { Position = bowl.Position + bowl.Middle, IsOnTop = true, LetsPressesThrough = true };
        Play(Effects.Whee);
        foreach (var friend in new[] { Game.Pipkin, Game.Guest }) friend.Glance(new(bowl.Position.X, 900), 0.8f);
        bowl.Squash(0.12f);
        await batter.JumpTo(batter.Position, 430, 0.9f, turn: 1080).AndGone();
        Play(Effects.ButterPlop);
        bowl.Squash(0.15f);
        Game.Celebration.Burst(bowl.Inside.ToScene(bowl.Middle), 24);
        Play(Effects.Sigh);
    }

    /// <summary>He comes again, with another plate.</summary>
    protected internal override void TidyUp()
    {
        waiter.Remove();
        Game.Guest.IsVisible = false;
        Game.Guest.Turn = 0;
        Game.Guest.LayDownPaws();
    }
}
