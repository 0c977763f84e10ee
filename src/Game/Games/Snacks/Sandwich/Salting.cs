namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>Salt, and pepper, right under two noses: ah... ah... and the whole sandwich bends. Somebody very small flies off the plate, and then out of the window.</summary>
sealed class Salting(SandwichGame game) : Panel<SandwichGame>(game)
{
    readonly Thing strewn = new(game.Sandwich, order: 30);

    static Collage Strewn(string name, Palette colour)
    {
        var some = Pantry.SaltStrewn.Recoloured(Palette.White, colour);
        return new($"{name} on a sandwich", new(1080, 300), (some, -350, 0, 360), (some, 0, 0, 360), (some, 350, 0, 360));
    }

    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        var ladybird = Game.Ladybird;
        Queue<(Thing, Vector2)> sneezes = new([(Dish, new(410, -55)), (new Crop(this, 0, 270, 450, 280), new(0, -112))]);
        var salt = new Item(this, Vessels.SaltShaker, -640, -270, 215);
        var pepper = new Item(this, Pantry.PepperShaker, 640, -270, 215);
        ComeLater(salt, pepper);
        Serve(0, -340, scale: 1.2f);
        Stand(pipkin: -560, guest: 560);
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
            Alongside(Sneeze(shaker == salt ? Game.Pipkin : Game.Guest));
            await shaker.Done();
            Cheer(Game.Sandwich);
        }

        async Task Sneeze(Character friend)
        {
            friend.HoldBreath(0.6f);
            await friend.Grow(0.12f, 0.6f);
            Play(Effects.Sneeze);
            friend.OpenMouth(0.5f);
            friend.Squash(0.2f, 0.6f);
            new Particles(this, Sprays.Steam with { Speed = (200, 500), Spread = 90 }, friend.Mouth.X, friend.Mouth.Y, order: 30).Burst(16);
            Game.Sandwich.Wobble(friend == Game.Pipkin ? 14 : -14, 0.8f);
            await Until(() => !ladybird.IsOnTop);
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
