namespace Pipkin.Games.Snacks.Tacos;

/// <summary>
/// Onion, garlic, meat, spices and tomato fall out of a piñata, past the beak of a toucan who has never been so large. On the candles of a cake it is beaten until all of
/// it is a filling.
/// </summary>
sealed class Cooking : SimmeringTable
{
    readonly TacosGame game;
    const float Hungry = 1.05f;                      // how large the toucan is when all begins
    readonly Pinata pinata;
    int missed;

    public Cooking(TacosGame game) : base(game, static stove => new FryingPan(stove, x: 0, ware: TacosGame.Pan), Mains.MincedMeatCooked,
        Ingredient.Onion, Ingredient.Garlic, Ingredient.MincedMeat, Ingredient.Spices, Ingredient.TomatoPaste)
    {
        this.game = game;
        (Cook, Stove.Position, Stove.Scale) = (-740, new(-230, -250), new(1.1f));
        pinata = new(this, Stove.Position.X, 350, Portions);
        foreach (var portion in Portions)
        {
            (portion.Scale, portion.HasShadow) = (new(0.75f), false);
            portion.Needs = _ => pinata.Flung(new(-260, 50), () => portion).OrPressed(OneOf([portion]));
            portion.Gives = Fall;
        }
        ComeLater(pinata);
    }

    protected override async Task Steps()
    {
        game.Guest.Resize(new(Hungry));
        Serve(555, -330, scale: 0.75f);              // three who can't wait, either
        Alongside(pinata.DropIn());
        await base.Steps();
    }

    /// <summary>He opens his mouth for it, in vain, and grows hungrier and larger each time.</summary>
    async Task Fall(Portion portion)
    {
        pinata.Lose(portion);
        game.Guest.GrowTo(Hungry + 0.1f * ++missed);
        game.Guest.OpenMouth(0.9f);
        Alongside(game.Guest.Hop(60, 0.5f));
        portion.IsOnTop = true;
        portion.TurnTo(180, 0.25f);
        await portion.MoveToPlace(Pan.ToScene(Pan.Middle + new Vector2(0, 150)), 0.25f, ease: Ease.In);
        await portion.Spill();
    }

    /// <summary>Down comes the piñata, over the pan, and now it is the pot. The spoon knows what that is for: each blow rattles more, until it bursts.</summary>
    protected override async Task Thicken()
    {
        const int blows = 4;
        var spoon = new Item(this, Vessels.WoodenSpoon, -640, -330, 190);
        ComeLater(spoon);
        await pinata.Cover(Pan.Place + new Vector2(0, 95));
        await spoon.Enter();
        await spoon.DroppedOn(pinata).OrPressed(pinata).Saying(Voices.StirIt);
        await Pan.Done();
        spoon.IsOnTop = true;
        for (var blow = 1; blow <= blows; blow++)
        {
            var side = blow % 2 == 0 ? 1 : -1;
            spoon.TurnTo(-50 * side, 0.14f);
            await spoon.MoveToPlace(pinata.Place + new Vector2(430 * side, 190), 0.14f);
            spoon.TurnTo(35 * side, 0.12f, ease: Ease.In);
            await spoon.MoveToPlace(pinata.Place + new Vector2(250 * side, 110), 0.12f, ease: Ease.In);
            pinata.Suffer(blow, side);
            Pan.Mix(blow / (float)blows, [Sauce], spoon);
            game.Guest.OpenMouth(0.4f);              // is it open?
            foreach (var thing in (Thing[])[game.Pipkin, game.Guest, game.Dish]) thing.Hop(22 * blow, 0.25f);
        }
        spoon.Leave();
        Passing(pinata);
        Alongside(pinata.Burst(game.Pipkin));
    }

    /// <summary>Candles aren't turned off but blown out: they shrink as long as the child holds on, and one puff is enough, too.</summary>
    protected override async Task PutOut()
    {
        var cake = OneOf<Thing>([Stove.Switch, Stove]);
        await cake.HeldFor(0.6f, filling: part => Stove.Heat = 1 - part, doing: Blow).OrPressed(cake).Saying(Voices.TurnItOff);
        await Stove.TurnOff();
        new Particles(Stove, Sprays.Steam with { Area = new(260, 30) }, order: 3).Burst(12);

        void Blow(bool isHeld)
        {
            if (isHeld) Play(Effects.WhooshOut, speed: 0.6f);
        }
    }

    protected override Task Finish()
    {
        Alongside(Spit());
        game.Dish.MoveTo(390, -330, scale: 0.62f);   // nobody is behind the way on
        return Task.CompletedTask;
    }

    /// <summary>His beak is full at last! With paper. Nobody can be so large for long without a bite.</summary>
    async Task Spit()
    {
        await game.Guest.Munch();
        game.Guest.OpenMouth(1);
        Play(Effects.Sneeze);
        new Particles(game.Guest, Sprays.Confetti with { Area = new(50, 20), Speed = (350, 950), Direction = 115, Gravity = 700, Life = (1, 1.7f) }, 20, -60, order: 6).Burst(40);
        await After(0.4f);
        Play(Effects.Sigh);
        game.Guest.GrowTo(1);
    }
}
