namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>
/// Mince, salt and pepper climb into a cannon: boom, and in a high arc they fly into the bowl. That is a teacup of the merry-go-round: pulled back and let go, it whirls
/// round the ring, and mixes all of it. Whoever hasn't had enough of the cannon shoots on.
/// </summary>
sealed class Spicing : Panel<KebabBurgerGame>
{
    const float Large = 1.2f;                        // somebody could sit in it
    static readonly Vector2 muzzle = new(185, 165);
    readonly Vessel bowl;
    readonly Item cannon;
    readonly Portion[] portions;
    readonly Content mince;
    int shots, salutes;

    public Spicing(KebabBurgerGame game) : base(game)
    {
        bowl = new(this, KebabBurgerGame.FairBowl, 510, -210, 580, order: 2) { Scale = new(Large) };
        cannon = new(this, Pictures.Cannon, -255, -215, 620, order: 3) { IsLoose = false };
        portions = [.. new[] { Ingredient.MincedMeat, Ingredient.Salt, Ingredient.Pepper }.Select(kind =>
        {
            var portion = Portion.Standing(this, kind, bowl, -735, -455, 1.5f * kind.Width, order: 4);
            (portion.Needs, portion.Gives) = (left => Any(left.DroppedOn(cannon), left.MeantBy(cannon)), Shoot);
            return portion;
        })];
        mince = bowl.Fill(Pictures.MinceFill);
        ComeLater([bowl, cannon, .. portions]);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -640, guest: 100);
        Alongside(Game.Guest.Enter());
        await Enter(bowl, cannon);
        await Portion.OneByOne(portions);
        cannon.MoveTo(-700, -290, 0.3f, scale: 0.78f);
        Allow(cannon.Pressed().TakesBack(), Salute);
        await bowl.SlideTo(x: 0, 0.3f);
        await bowl.Done();
        await bowl.Flung(new(-230, 0)).OrPressed(bowl).Saying(Voices.MixIt).ShownAtOnce();
        Play(Effects.Whee);
        await Mixing.ByItself(Ride);
        await Next(bowl);
    }

    /// <summary>Each time it kicks harder.</summary>
    async Task Shoot(Portion portion)
    {
        const float seconds = 0.25f;
        var size = portion.Scale;
        portion.IsOnTop = true;
        portion.ScaleTo(0.5f * size, seconds);
        await portion.JumpTo(ToLocal(cannon.ToScene(muzzle)), 120, seconds);
        Fire(kick: 40 + 25 * shots++);
        Game.Guest.Duck();                           // it flies over his ears
        portion.ScaleTo(size, 0.3f);
        await portion.Plunge(330, 0.55f);
    }

    void Fire(float kick)
    {
        Play(Effects.Drum);
        Play(Effects.StarBurst, speed: 0.8f);
        Game.Celebration.Burst(cannon.ToScene(muzzle), 12 + (int)kick / 4);
        cannon.Dodge(-kick, 0.5f);
        cannon.Squash(0.15f);
    }

    /// <summary>What the lion has found flies to the public, each time to somebody else.</summary>
    void Salute()
    {
        var find = KebabBurgerGame.Finds.InTurn(salutes);
        var place = new Vector2(-350 + 270 * (salutes++ * 2 % 5), 190);
        Fire(kick: 50);
        Alongside(Fly());

        async Task Fly()
        {
            var thing = new Image(this, find, width: find.WidthIn(190), order: 4) { Position = ToLocal(cannon.ToScene(muzzle)), LetsPressesThrough = true };
            thing.ScaleTo(0.4f, 0.8f);
            await thing.JumpTo(place, 260, 0.8f, turn: -720).AndGone();
            Play(Effects.Pop, speed: 0.8f + 0.1f * (salutes % 5));
            Game.Celebration.Burst(ToScene(place), 16);
        }
    }

    /// <summary>Twice round: small below the public, and large where the child sits.</summary>
    void Ride(float part)
    {
        const int rounds = 2;
        var (sin, cos) = MathF.SinCos(rounds * MathF.Tau * part);
        bowl.MoveTo(620 * sin, -140 - 70 * cos, 0.12f, scale: Large * (0.76f + 0.24f * cos), ease: Ease.Linear);
        bowl.Turn = 14 * sin;
        bowl.Stir(70);
        bowl.Mix(part, [mince], bowl);
        if ((int)(part * 24) % 3 == 0) Game.Celebration.Burst(bowl.Place, 4);
    }

    /// <summary>He may still be looking for something.</summary>
    protected internal override void TidyUp() => Game.Guest.PutOn(Game, 300, 150);
}
