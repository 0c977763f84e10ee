namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>So high a tower lies down, and walks: friends ride on it through the grass. Salt, and pepper, right under its nose: ah... ah...</summary>
sealed class Salting(SandwichGame game) : Panel<SandwichGame>(game)
{
    /// <summary>As an ant sees it.</summary>
    protected internal override View View => new(-290, new(1.45f), 0.85f);

    protected override async Task Steps()
    {
        var salt = new Item(this, Vessels.SaltShaker, -790, -330, 215, order: 6);
        var pepper = new Item(this, Pantry.PepperShaker, 800, -330, 215, order: 6);
        var crawler = new Crawler(this, Game.Sandwich);
        var sneezing = Task.CompletedTask;
        ComeLater(salt, pepper);
        Alongside(InARow((Character[])[Game.Pipkin, Game.Guest], 0.2f, friend => crawler.TakeOn(friend, friend == Game.Pipkin ? -250 : 130)));
        await Enter(salt, pepper);
        await Each([salt, pepper], left => OneOf(left).DroppedOn(Game.Sandwich).Saying(left[0] == salt ? Voices.Salt : Voices.Pepper), Season);
        await sneezing;
        await Next();

        async Task Season(Item shaker)
        {
            var (x, colour, grains) = shaker == salt ? (-260, Palette.White, Pantry.SaltGrains) : (140, Palette.Iron, Pantry.PepperGrains);
            var strewn = new Image(this, Pantry.SaltStrewn.Recoloured(Palette.White, colour), x, -225, 440, order: 5) { LetsPressesThrough = true, Opacity = 0 };
            await shaker.Season(strewn, grains);
            shaker.Leave();
            await (sneezing = SneezeAfter(sneezing));
        }

        async Task SneezeAfter(Task before)
        {
            await before;
            await crawler.Sneeze();
            Cheer(Game.Sandwich);
        }
    }

    /// <summary>Up it gets again.</summary>
    protected internal override void TidyUp()
    {
        Game.Sandwich.ServeOn(Dish, 5);
        Game.Sandwich.Order = 2;
        Game.Pipkin.ComeBack(Game, -560);
        Game.Guest.ComeBack(Game, 560);
        Game.Ladybird.PutOn(Game.Pipkin, SandwichGame.InDaisy.X, SandwichGame.InDaisy.Y);
    }
}
