namespace Pipkin.Games.PizzaPasta.Spaghetti;

/// <summary>Water, salt, flour, two eggs and a whisk hang on one long woollen thread. The child pulls, and Pipkin's hat is gone.</summary>
sealed class Dough : Panel
{
    const float Unwound = 350, Swing = 40;
    readonly Vessel Bowl;
    readonly Portion[] Portions;
    readonly Mixing Mixing;
    readonly Yarn Yarn;

    public Dough(SpaghettiGame game) : base(game)
    {
        Bowl = new(this, Ware.BowlYellow, 60, -230, 520);
        Portions = [Hang(Ingredient.Water, 190), Hang(Ingredient.Salt, 105), Hang(Ingredient.Flour, 185), Hang(Ingredient.Egg, 95), Hang(Ingredient.Egg, 95)];
        Mixing = new(this, MixingTool.Whisk, Bowl, 0, 300, Bowl.Holds(Vessels.BowlFillDoughLumps), Bowl.Holds(Vessels.BowlFillDough)) { Splash = Pantry.FlourPuff, Drive = Whirl };
        Yarn = new(this, game.Pipkin, [.. Portions, Mixing.Tool]);
        ComeLater([Bowl, .. Portions]);
    }

    Portion Hang(Ingredient kind, float width) => new(this, kind, Bowl, 0, 300, width, order: 2);

    protected override async Task Steps()
    {
        Stand(pipkin: -610);
        Alongside(ComeIn());
        await Bowl.DropIn();
        await Yarn.Appear();
        await using (Allow(Yarn.Ball.DroppedOn(Game.Guest).Saying(Voices.PullIt), Bat))
        {
            List<Task> falling = [];
            foreach (var portion in Portions)
            {
                await Yarn.Drops(Bowl.Position.X);
                portion.NameAloud();
                falling.Add(portion.Give());
            }
            await Yarn.Drops(Bowl.Position.X);
            Shiver();
            await Task.WhenAll(falling);
            Game.Say(Voices.MixIt);
            await Mixing.Mix();
        }
        Cheer(Bowl);
        Alongside(Mixing.Tool.Leave());
        await Yarn.WindUp(Game.Guest);
        await Next();
    }

    async Task ComeIn()
    {
        await Game.Guest.Enter();
        await Game.Guest.SlideTo(x: 700);
    }

    /// <summary>It has become cold about the ears.</summary>
    void Shiver()
    {
        Game.Play(Effects.Shudder);
        Alongside(Game.Pipkin.Shake(5, 1));
    }

    /// <summary>Whatever rolls, the cat sends it back.</summary>
    async Task Bat()
    {
        await Yarn.Ball.MoveToPlace(Game.Guest.ToScene(-160, -230), 0.3f);
        Game.Play(Effects.Boing);
        Game.Guest.Cheer();
        await Yarn.Ball.GoHome(0.5f);
    }

    /// <summary>Like a top: it goes on by itself, and faster when the child pulls.</summary>
    async Task Whirl(Action<float> show)
    {
        var (length, begin) = (Yarn.Length, Game.Clock.Now);
        for (var part = 0f; part < 1; show(part))
        {
            await After(0.05f);
            part = MathF.Min(1, (Yarn.Length - length + Swing * (Game.Clock.Now - begin)) / Unwound);
        }
    }

    protected internal override void TidyUp() => Yarn.Ball.Remove();
}
