namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>Salt, and pepper. Both tickle somebody very small: the first sneeze throws her off the plate, the second out of the window.</summary>
sealed class Salting(SandwichGame game) : Panel<SandwichGame>(game)
{
    readonly Thing strewn = new(game.Sandwich, order: 30);

    static Collage Strewn(string name, Palette colour)
    {
        var some = Pantry.SaltStrewn.Recoloured(Palette.White, colour);
        return new($"{name} on a sandwich", new(1080, 300), (some, -350, 0, 360), (some, 0, 0, 360), (some, 350, 0, 360));
    }

    protected override async Task Steps()
    {
        var ladybird = Game.Ladybird;
        Queue<(Thing, Vector2)> sneezes = new([(Dish, new(410, -55)), (new Crop(this, 0, 270, 450, 280), new(0, -112))]);
        var salt = new Item(this, Vessels.SaltShaker, -640, -270, 215);
        var pepper = new Item(this, Pantry.PepperShaker, 640, -270, 215);
        ComeLater(salt, pepper);
        Serve(0, -340, scale: 1.2f);
        await Enter(salt, pepper);
        await Each([salt, pepper], left => OneOf(left).DroppedOn(Game.Sandwich).Saying(left[0] == salt ? Voices.Salt : Voices.Pepper), Season);
        await Next();

        async Task Season(Item shaker)
        {
            var (look, fall) = shaker == salt ? (Strewn("salt", Palette.White), Pantry.SaltGrains) : (Strewn("pepper", Palette.Iron), Pantry.PepperGrains);
            var grains = new Image(strewn, look, 0, Game.Sandwich.High - 8, 0.9f * Game.Sandwich.Width) { LetsPressesThrough = true };
            grains.Scale = new(shaker == salt ? 1 : -1, 60 / grains.Height);
            await shaker.Season(grains, fall);
            shaker.Leave();
            Alongside(Sneeze());
            await shaker.Done();
            Cheer(Game.Sandwich);
        }

        async Task Sneeze()
        {
            await Until(() => !ladybird.IsOnTop);
            Play(Effects.Sneeze, speed: 1.5f);
            var (goal, place) = sneezes.Dequeue();
            await ladybird.LandOn(goal, place.X, place.Y);
        }
    }

    /// <summary>It has soaked in, and who was out flies in again.</summary>
    protected internal override void TidyUp()
    {
        strewn.Remove();
        Game.Ladybird.PutOn(Game.Pipkin, 30, 205);
    }
}
