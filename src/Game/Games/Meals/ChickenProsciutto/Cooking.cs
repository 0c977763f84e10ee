namespace Pipkin.Games.Meals.ChickenProsciutto;

/// <summary>Who rubs the lamp gets a genie, and he breathes the fire himself. Warm air carries the monkey's carpet: he rises with everything that goes into the pan.</summary>
sealed class Cooking(ChickenProsciuttoGame game) : Panel<ChickenProsciuttoGame>(game)
{
    const float First = -760, Apart = 200;
    const int Pepper = 2;
    static readonly Ingredient[] recipe = [Ingredient.Oil, Ingredient.Salt, Ingredient.Pepper, Ingredient.Garlic];

    protected override async Task Steps()
    {
        var blanket = new Item(this, Pictures.Carpet, -430, -410, 480);
        Genie genie = null!;
        FryingPan pan = null!;
        // Until it burns there is nothing else to look at.
        var stove = new Stove(this, 400, -235)
        {
            Stops = _ => blanket.DroppedOn(genie, pan).OrPressed([genie, pan, .. Game.Chicken]),
            Scale = new(1.15f), Bar = 1290, BarAside = -1460,
        };
        genie = new Genie(stove);
        var hover = new Thing(this, -70, -75, order: 2) { Scale = new(1.45f) };       // on his breath
        pan = new FryingPan(stove, hover, Ware.FryingPan, 0, 0, 720);
        Portion[] portions = [.. recipe.Select((kind, i) => Portion.Standing(this, kind, pan, First + Apart * i, foot: -395, order: 4))];
        var carpet = new Thing(this, First + 1.5f * Apart, -440, order: 3);
        _ = new Image(carpet, Pictures.Carpet, width: 4.6f * Apart) { Scale = new(1, 0.45f) };
        var sauce = pan.Fill(Palette.Honey);
        var butter = new Particles(pan, Sprays.Spatter(Interface.OilDrop) with { Speed = (300, 800), Area = new(200, 20) }, pan.Middle.X, pan.Middle.Y, order: 3);
        var plate = new Item(this, Vessels.PlatePink, -620, -385, 480, order: 3);
        foreach (var portion in portions) portion.Needs = static choice => choice.Pressed();
        ComeLater([stove, genie, pan, carpet, .. portions, plate, blanket]);
        foreach (var (i, piece) in Game.Chicken.Index()) piece.PutOn(plate, 20 - 40 * i, 115 - 60 * i);
        (Game.GuestCarpet.IsVisible, Game.GuestCarpet.Lift) = (false, 0);       // he has landed
        Stand(pipkin: 700, guest: -690);
        Alongside(Enter([carpet, .. portions]));
        await stove.Enter();
        await stove.TurnedOn();
        Play(Effects.Whee);
        Alongside(genie.JumpOut(stove.Place, height: 0));
        stove.MoveTo(735, -390, 0.4f, scale: 0.55f);
        Game.Pipkin.MoveTo(700, 362, 0.3f, ease: Ease.Back, scale: 0.8f);         // up behind his hat
        Alongside(pan.JumpOut(stove.Place, height: 60));
        await Portion.AreBrought(portions, Spring, carpet);
        carpet.Leave();
        Alongside(sauce.Rise(Machine.Seconds));
        foreach (var portion in portions[..^1]) portion.Placed.FadeTo(0, Machine.Seconds);
        Alongside(plate.Enter());
        var places = new Places(pan.Bottom, (-45, 55), (50, 10));
        await Each(Game.Chicken.Reverse(), left => OneOf(left).DroppedOn(pan).Saying(Voices.Chicken), piece =>
        {
            Rise();
            return places.Lay(piece, scale: 0.85f);
        });
        foreach (var piece in Game.Chicken)
        {
            piece.Looks = [Pictures.ChickenBreastFried];
            new Image(piece, ChickenProsciuttoGame.Crisp, width: piece.Width, order: 2) { Opacity = 0, LetsPressesThrough = true }.FadeTo(1, Machine.Seconds);
        }
        foreach (var thing in new[] { sauce, portions[^1].Placed }) thing.FadeTo(0, Machine.Seconds);
        plate.Leave();
        Alongside(blanket.Enter());
        await pan.Cook(Game.Chicken);
        genie.Tire();
        var settled = Game.Settle(new(0, 640), pace: 2.2f);
        await stove.TurnedOff();
        Alongside(Smother());
        Alongside(Land(settled));
        await Next();
        await settled;

        // It smells better and better: the genie blows harder, butter spits, and the monkey goes up a hand, with a sniff.
        void Rise()
        {
            butter.Burst(5 * genie.Sniff());
            Game.GuestCarpet.IsVisible = true;
            Game.GuestCarpet.Lift += 12;
            Play(Effects.Sniff);
            Game.Guest.Wobble(5);
        }

        // Off the carpet and into the pan, head first.
        async Task Spring(Portion portion)
        {
            Play(Effects.Boing, speed: 1.2f - portion.Position.X / 2000);
            Alongside(carpet.Squash(0.12f, 0.3f));
            await portion.Plunge(160, 0.45f);
            pan.IsHot = true;
            if (portion == portions[Pepper]) Sneeze();
            Rise();
        }

        // All that isn't held fast flies up.
        void Sneeze()
        {
            genie.Sneeze();
            pan.Hop(220, 0.6f);
            foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Hop(130);
        }

        // Who has blown so long is tucked in.
        async Task Smother()
        {
            blanket.IsOnTop = true;
            blanket.ScaleTo(1.3f, 0.3f);
            await blanket.MoveTo(610, -440, 0.3f);
            genie.Sleep();
            await blanket.Squash(0.15f, 0.4f);
        }
    }

    /// <summary>He comes down like a lift.</summary>
    async Task Land(Task settled)
    {
        await settled;
        Game.GuestCarpet.Lift = 0;
        await After(0.6f);
        Play(Effects.OvenDing);
    }

    /// <summary>Nobody looks out of a hat for ever.</summary>
    protected internal override void TidyUp() => Game.Pipkin.ComeBack(Game, -690);
}
