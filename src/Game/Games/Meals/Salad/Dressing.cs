namespace Pipkin.Games.Meals.Salad;

/// <summary>Six things go into a watering can, and rain into a great tulip, layer upon layer. The fox juggles with all that is empty, until the whisk makes such a wind.</summary>
sealed class Dressing : Panel<SaladGame>
{
    const float Hanging = 388, Hidden = 760;
    static readonly Spray rain = new(Interface.WaterDrop)
    {
        Width = (52, 40), Life = (0.4f, 0.6f), Speed = (60, 260), Direction = -90, Spread = 70, Gravity = 1500, Spin = 0, IsUpright = true, Area = new(40, 10),
    };
    readonly Vessel bowl;
    readonly Image can;                              // hangs from the roof
    readonly Particles shower;
    readonly Juggler juggler;
    int layers;

    public Dressing(SaladGame game) : base(game)
    {
        bowl = new(this, SaladGame.Tulip, 0, -165, 850);
        can = new(this, Pictures.WateringCan, 60, Hidden, 360, order: 3);
        shower = new(bowl.Inside, rain, -40, 440, order: 900);
        juggler = Passing(new Juggler(game.Guest, bowl));
    }

    protected override async Task Steps()
    {
        var cork = new Image(this, Pictures.Cork, width: 58, order: 2);
        Portion[] six =
        [
            Lay(Ingredient.Oil, Palette.Butter),
            Lay(Ingredient.MeltedButter, Palette.Cream),
            Lay(Ingredient.Mustard, Palette.Orange, Squeeze),
            Lay(Ingredient.Vinegar, Palette.Berry, bottle => Uncork(bottle, cork)),
            Lay(Ingredient.Salt, Palette.White),
            Lay(Ingredient.Pepper, Palette.Plum, Tickle),
        ];
        var (vinegar, pepper) = (six[3], six[5]);
        pepper.Asks = choice => Any(choice.Pressed(), choice.DroppedOn(Game.Guest).TakesBack());
        cork.PutOn(vinegar, 0, 0.44f * vinegar.Height);
        var mixing = new Mixing(this, MixingTool.Whisk, bowl, 0, 60, bowl.Fill(Palette.Honey), bowl.Fill(Palette.Butter))
        {
            Drive = async show => await bowl.HeldFor(2, filling: show, doing: isHeld => juggler.IsInWind = isHeld, round: new(0.01f)).Saying(Voices.MixIt),
        };
        ComeLater([bowl, .. six]);
        Stand(pipkin: -640, guest: 640);
        Alongside(Game.Guest.Enter());
        Allow(Game.Guest.Pressed().TakesBack(), juggler.Forget);
        can.MoveTo(60, Hanging, 0.6f, ease: Ease.Back);
        await bowl.Enter();
        await Portion.OneByOne(six, static _ => { }, pause: 0.25f);
        can.MoveTo(60, Hidden, 0.4f, ease: Ease.In);
        Look(View.Closer);
        Stand(pipkin: -720, guest: 720);
        await mixing.Tool.PopUp();
        await mixing.Mix();
        mixing.Tool.Leave();
        await Next(bowl);
    }

    /// <param name="before">What it does before it takes off.</param>
    Portion Lay(Ingredient ingredient, Palette colour, Func<Portion, Task>? before = null)
    {
        var (layer, drop) = (bowl.Fill(colour), Interface.WaterDrop.Recoloured(Palette.Sky, colour));
        return new(this, ingredient, bowl, 655, -290)
        {
            Scale = new(1.35f),
            Gives = async portion =>
            {
                if (before is not null) await before(portion);
                portion.IsOnTop = true;
                portion.ScaleTo(0.8f, 0.3f);
                await portion.JumpTo(can.Position + new Vector2(40, 60), 90, 0.3f, turn: 360);
                juggler.Catch(portion);
                await Water(layer, drop);
            },
        };
    }

    /// <summary>Each layer lies behind those below it.</summary>
    async Task Water(Content layer, Picture drop)
    {
        const int gushes = 4;
        var rising = layer.Rise(0.3f, to: layers / 5f);
        layer.Order = -++layers;
        Play(Effects.PourWater, volume: 0.5f);
        can.Wobble(24, 0.5f);
        for (var gush = 0; gush < gushes; gush++)
        {
            shower.Burst(7, look: drop);
            await After(0.07f);
        }
        await rising;
    }

    async Task Squeeze(Portion bottle)
    {
        Play(Effects.SqueezeBottle);
        await bottle.Squash(0.3f, 0.2f);
    }

    /// <summary>The cork is one more ball.</summary>
    Task Uncork(Portion bottle, Image cork)
    {
        Play(Effects.ToasterPop);
        juggler.Catch(cork.Picture, cork.Width, cork.Place);
        cork.Remove();
        return bottle.Squash(0.2f, 0.1f).Yields();
    }

    /// <summary>Under a fox's nose it needs no shaking.</summary>
    async Task Tickle(Portion shaker)
    {
        await Game.Sneeze(shaker);
        juggler.Scatter();
    }

    protected internal override void TidyUp() => Game.Guest.LayDownPaws();
}
