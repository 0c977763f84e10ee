namespace Pipkin.Games.PizzaPasta.Spaghetti;

/// <summary>
/// Six things hang on one long woollen thread. With each that the child takes off it, Pipkin's hat grows shorter, and the bowl is knitted one row higher. Then its ball
/// drives two needles.
/// </summary>
sealed class Dough : Panel
{
    static readonly MixingTool needles = new(Pictures.MixingNeedles, 190, Loops.Whisk);
    static readonly Picture[] rows = [Pictures.Knitted1, Pictures.Knitted2, Pictures.Knitted3, Pictures.Knitted4, Pictures.Knitted5];
    readonly Vessel bowl;
    readonly Portion[] portions;
    readonly Mixing mixing;
    readonly Yarn yarn;
    int knitted;                                     // rows

    public Dough(SpaghettiGame game) : base(game)
    {
        bowl = new(this, Ware.Bowl(Palette.Coral, Pictures.WoollyBowlFront), 20, -230, 600);
        portions = [Hang(Ingredient.Water, 190), Hang(Ingredient.Salt, 105), Hang(Ingredient.Flour, 185), Hang(Ingredient.Egg, 95), Hang(Ingredient.Egg, 95)];
        mixing = new(this, needles, bowl, 0, 300, bowl.Fill(Vessels.BowlFillDoughLumps), bowl.Fill(Vessels.BowlFillDough))
        {
            Splash = Pantry.FlourPuff, Drive = Roll,
        };
        yarn = new(this, game.Pipkin, [.. portions, mixing.Tool]);
        Passing(yarn.Ball);
        ComeLater([bowl, .. portions]);
    }

    Portion Hang(Ingredient kind, float width) => new(this, kind, bowl, 0, 300, width, order: 2);

    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        Stand(pipkin: -620, guest: 700);
        Alongside(Game.Guest.Enter());
        await bowl.DropIn();
        await yarn.Appear();
        Alongside(Shiver());
        Allow(yarn.Ball.DroppedOn(Game.Guest).TakesBack(), Butt);
        await Portion.AreBrought(portions, portion =>
        {
            yarn.LetGo(portion);
            Alongside(Knit());
            bowl.ScaleTo(bowl.Scale + new Vector2(0.065f), 0.4f, ease: Ease.Back);         // the more is in it
            return portion.Give();
        }, yarn.Ball);
        await mixing.Tool.DroppedOn(bowl).Saying(Voices.MixIt);
        yarn.LetGo(mixing.Tool);
        await mixing.Mix();
        Cheer(bowl);
        mixing.Tool.Leave();
        await yarn.WindUp(Game.Guest);
        await Next();
    }

    /// <summary>From one side to the other, stitch by stitch.</summary>
    async Task Knit()
    {
        const int stitches = 6;
        const float seconds = 0.6f;
        var row = new Image(bowl, rows[knitted++], width: bowl.Width, order: 2) { Fill = 0, LetsPressesThrough = true };
        for (var stitch = 0; stitch < stitches; stitch++) Play(Effects.Tick, speed: 0.8f + 0.08f * (stitch + knitted), delay: stitch * seconds / stitches);
        await row.FillTo(1, seconds);
    }

    /// <summary>Wherever the ball rolls, the needles go round. Who stirs is as good.</summary>
    async Task Roll(Action<float> show)
    {
        const int squeaks = 8;
        var heard = 0;
        await OneOf<Thing>([yarn.Ball, mixing.Tool, bowl]).HeldFor(Machine.Seconds, filling: Spin, round: new(130, 40)).Saying(Voices.MixIt).ShownAtOnce();

        void Spin(float part)
        {
            show(part);
            yarn.Ball.Turn -= 12;
            if (part * squeaks > heard) Play(Effects.Twang, speed: 1 + 0.1f * heard++);
        }
    }

    /// <summary>It has become cold about the ears.</summary>
    async Task Shiver()
    {
        await Until(() => yarn.IsHatGone);
        Play(Effects.Shudder);
        await Game.Pipkin.Shake(5, 1);
    }

    /// <summary>Whatever rolls, she butts it back.</summary>
    async Task Butt()
    {
        await yarn.Ball.MoveToPlace(Game.Guest.ToScene(-160, -230), 0.3f);
        Play(Effects.Boing);
        Game.Guest.TurnTo(16, 0.1f);
        Game.Guest.Cheer();
        await yarn.Ball.GoHome(0.5f);
        Game.Guest.TurnTo(0);
    }
}
