namespace Pipkin.Games.PizzaPasta.Spaghetti;

/// <summary>Six things hang on one long woollen thread. With each that the child takes off it, Pipkin's hat grows shorter.</summary>
sealed class Dough : Panel
{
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
        Passing(Yarn.Ball);
        ComeLater([Bowl, .. Portions]);
    }

    Portion Hang(Ingredient kind, float width) => new(this, kind, Bowl, 0, 300, width, order: 2);

    protected override async Task Steps()
    {
        Stand(pipkin: -610, guest: 700);
        Alongside(Game.Guest.Enter());
        await Bowl.DropIn();
        await Yarn.Appear();
        Alongside(Shiver());
        Allow(Yarn.Ball.DroppedOn(Game.Guest).TakesBack(), Bat);
        await Portion.AreBrought(Portions, portion =>
        {
            Yarn.LetGo(portion);
            return portion.Give();
        }, Yarn.Ball);
        await Mixing.Tool.DroppedOn(Bowl).Saying(Voices.MixIt);
        Yarn.LetGo(Mixing.Tool);
        await Mixing.Mix();
        Cheer(Bowl);
        Mixing.Tool.Leave();
        await Yarn.WindUp(Game.Guest);
        await Next();
    }

    /// <summary>It has become cold about the ears.</summary>
    async Task Shiver()
    {
        await Until(() => Yarn.IsHatGone);
        Game.Play(Effects.Shudder);
        await Game.Pipkin.Shake(5, 1);
    }

    /// <summary>Whatever rolls, the cat sends it back.</summary>
    async Task Bat()
    {
        await Yarn.Ball.MoveToPlace(Game.Guest.ToScene(-160, -230), 0.3f);
        Game.Play(Effects.Boing);
        Game.Guest.Cheer();
        await Yarn.Ball.GoHome(0.5f);
    }

    /// <summary>Like a top on its thread: it goes on by itself, and faster when the child rolls the ball.</summary>
    async Task Whirl(Action<float> show)
    {
        const float far = 1500;
        var (begin, way) = (Game.Clock.Now, Yarn.Way);
        for (var part = 0f; part < 1; show(part))
        {
            await After(0.05f);
            part = MathF.Min(1, (Game.Clock.Now - begin) / Machine.Seconds + (Yarn.Way - way) / far);
        }
    }
}
