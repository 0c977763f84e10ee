namespace Pipkin.Games.Meals.Salad;

/// <summary>Six things go into a dressing, layer upon layer, and the fox juggles with all that is empty. Then the whisk makes such a wind that it flies off to that.</summary>
sealed class Dressing : Panel<SaladGame>
{
    // What the dressing is for waits in the window.
    static readonly (Picture Picture, float X, float Width)[] sill =
        [(Vegetables.Lettuce, -190, 215), (Vegetables.Tomato, -20, 135), (Vegetables.CapsicumYellow, 115, 135), (Vegetables.RedOnion, 245, 125)];
    readonly Vessel bowl;
    readonly Juggler juggler;
    int layers;

    public Dressing(SaladGame game) : base(game)
    {
        bowl = new(this, Ware.BowlGlass, 0, -165, 850);
        juggler = Passing(new Juggler(game.Guest, bowl));
        foreach (var (picture, x, width) in sill)
        {
            var waiting = new Image(this, picture, x, 0, width, order: -1) { IsFixed = true, LetsPressesThrough = true };
            waiting.Position = new(x, 140 + waiting.Height / 2);
        }
    }

    protected override async Task Steps()
    {
        var cork = new Image(this, Pictures.Cork, width: 58, order: 2);
        Portion[] six =
        [
            Lay(Ingredient.Oil, Palette.Butter, static bottle => bottle.Give()),
            Lay(Ingredient.MeltedButter, Palette.Cream, static dish => dish.Plunge(260, 0.5f)),
            Lay(Ingredient.Mustard, Palette.Orange, TakeOff),
            Lay(Ingredient.Vinegar, Palette.Berry, bottle => Uncork(bottle, cork)),
            Lay(Ingredient.Salt, Palette.White, static shaker => shaker.Plunge(180, 0.45f)),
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
        await bowl.Enter();
        await Portion.OneByOne(six, static _ => { }, pause: 0.25f);
        Look(View.Closer);
        Stand(pipkin: -720, guest: 720);
        await mixing.Tool.PopUp();
        await mixing.Mix();
        mixing.Tool.Leave();
        await Next(bowl);
    }

    Portion Lay(Ingredient ingredient, Palette colour, Func<Portion, Task> gives)
    {
        var layer = bowl.Fill(colour);
        return new(this, ingredient, bowl, 655, -290)
        {
            Scale = new(1.35f),
            Stays = true,
            Placed = { IsVisible = false },          // its layer is
            Gives = async portion =>
            {
                portion.Home = (this, Game.Guest.ToScene(215, -30));       // into his paw
                Alongside(Rise(layer));
                await gives(portion);
                Alongside(HandOver(portion));
            },
        };
    }

    // Each behind those below it.
    async Task Rise(Content layer)
    {
        await After(0.2f);
        var rising = layer.Rise(0.25f, to: layers / 5f);
        layer.Order = -layers - 1;
        await rising;
        layers++;
    }

    // Not before it has stopped pouring.
    async Task HandOver(Portion portion)
    {
        await portion.Done();
        juggler.Catch(portion);
    }

    /// <summary>Squeezed, it shoots up.</summary>
    async Task TakeOff(Portion bottle)
    {
        Play(Effects.SqueezeBottle);
        await bottle.Squash(0.3f, 0.25f);
        await bottle.Somersault(260, 0.5f);
    }

    /// <summary>The cork is one more ball.</summary>
    Task Uncork(Portion bottle, Image cork)
    {
        Play(Effects.ToasterPop);
        juggler.Catch(cork.Picture, cork.Width, cork.Place);
        cork.Remove();
        return bottle.Plunge(240, 0.5f);
    }

    /// <summary>Under a fox's nose it needs no shaking.</summary>
    async Task Tickle(Portion shaker)
    {
        await shaker.MoveToPlace(Game.Guest.ToScene(-150, -40), 0.2f);
        await Game.Sneeze();
        juggler.Scatter();
        await shaker.Plunge(200, 0.4f);
    }

    protected internal override void TidyUp() => Game.Guest.LayDownPaws();
}
