/*
 * Cooks the soup from lighting the stove to filling the bowl, as one script in Steps. Its props
 * are laid out first; after that an await holds the script until a step is done, and what isn't
 * awaited runs beside it. The game's dragon is shared by all steps: the seven portions go in by
 * way of its mouth, Feed makes it longer and gives the raccoon a stalk, and finally it blows the
 * soup into the game's bowl and curls up round that.
 */
namespace Pipkin.Games.Meals.ChineseSoup;

/// <summary>High above the clouds the child pulls a dragon of steam by its head to all that it should eat, and it grows. At last it blows the soup into its bowl.</summary>
sealed class Cooking(ChineseSoupGame game) : Panel<ChineseSoupGame>(game, ChineseSoupGame.Sky)
{
    protected override async Task Steps()
    {
        var stove = new Stove(this, -350, -180) { Scale = new(1.25f), HasShadow = false };
        stove.Measure(40, 230, pace: 60);
        var wide = Ware.Wok with { Back = Pictures.WokBack, Front = Pictures.WokFront, Fill = Pictures.Soup };      // tipped towards the child
        var wok = new FryingPan(stove, stove.Top, wide, 125, 95, 860);
        var butterPlate = new Item(this, Vessels.PlateDots, 330, -250, 380);
        var butter = new Food(butterPlate, Pantry.ButterPat, 0, 65, 130) { Scale = new(1.4f) };
        var garlic = new Portion(this, Ingredient.Garlic, wok, 760, -180);
        var onion = new Portion(this, Ingredient.OnPlate(Vegetables.OnionChopped, Voices.Onion), wok, 300, -390);
        var tomato = new Portion(this, Ingredient.OnPlate(Vegetables.TomatoChopped, Voices.Tomato), wok, 650, -385);
        var salt = new Portion(this, Ingredient.Salt, wok, 330, -180);
        var pepper = new Portion(this, Ingredient.Pepper, wok, 520, -180);
        var flourBag = new Item(this, Pantry.FlourBagOpen, 720, -240, 270);
        var flourSpoon = new Spoon(this, Vessels.TableSpoon, Vessels.TableSpoonFlour, 470, -380, 110)
            { From = flourBag, Powder = new(Pantry.FlourGrains), Sound = Effects.Sprinkle };
        var flour = wok.Heap(Pantry.FlourHeap, 0.7f);
        var paste = new Vessel(this, Ware.SmallBowlTeal, 380, -260, 330);
        paste.Fill(Palette.Red).StandAt(1);
        var pasteInWok = wok.Holds(Ingredient.TomatoPaste);
        var water = new Portion(this, Ingredient.WaterForSauce, wok, 720, -250);
        // Whirl sets the dragon's haste to 2, and that drains by 2 a second, so it calms down a
        // second after the whisk last moved.
        var mixing = new Mixing(this, MixingTool.Whisk, wok, 420, -200, wok.Fill(Palette.Red))
            { Drive = static show => Mixing.ByItself(show, 0.8f), Filling = _ => Game.Dragon.Whirl() };
        var milk = new Portion(this, Ingredient.LittleMilk, wok, 700, -230);
        var creamy = wok.Fill(Palette.Coral);
        var garnish = ChineseSoupGame.GarnishOn(wok);
        // Only what is listed here goes by way of the dragon, and its colour dyes the dragon from
        // the neck down as it is swallowed. Butter, flour and paste go straight into the wok.
        foreach (var (portion, colour) in new[]
        {
            (garlic, Palette.Butter), (onion, Palette.Leaf), (tomato, Palette.Red), (salt, Palette.Mist), (pepper, Palette.Plum), (water, Palette.Teal), (milk, Palette.Sky),
        })
        {
            portion.Scale = new(1.3f);
            // Two ways lead to the same end: the head is pulled to the food, or the food is
            // dropped on the dragon.
            portion.Asks = choice => Any(Game.Dragon.SnapsAt(choice), choice.DroppedOn(Game.Dragon).TakesBack());
            portion.Gives = food => Game.Dragon.Swallow(food, colour);
        }
        ComeLater(stove, butterPlate, garlic, onion, tomato, salt, pepper, flourBag, flourSpoon, paste, water, milk);
        Stand(pipkin: 455, guest: 760);                          // beside the handle
        await stove.Enter();
        await stove.TurnedOn();
        // Not awaited yet, so that the butter comes in while the stove still sneezes.
        var sneeze = Sneeze(stove);
        await butterPlate.Enter();
        await butter.DroppedOn(wok).Saying(Voices.Butter);
        butterPlate.Leave();
        // Sneeze ends by setting the switch to the awake dragon, which would replace the pearl if
        // that were set earlier.
        await sneeze;
        ((Image)stove.Switch).Picture = Pictures.Pearl;              // a dragon has one head, and it is up there now
        // This hangs the dragon in the wok and sets its first length, to which each Grow adds, so
        // it comes before any food.
        Game.Dragon.RiseFrom(wok);
        var melting = wok.Melt(butter);
        wok.Bottom.Order = 0;                        // all else lies on it
        await Enter(garlic, onion, tomato, salt, pepper);
        await melting;
        await Portion.GoIn([garlic, onion, tomato, salt, pepper], portion =>
        {
            if (portion != salt && portion != pepper) Feed();            // of these nobody grows
            return Task.CompletedTask;
        });
        Alongside(Game.Dragon.Sneeze(Game.Bamboo, Game.Pipkin, Game.Guest));
        await Enter(flourBag, flourSpoon);
        await flourSpoon.Fills(wok, flour, Voices.Flour, spoonfuls: 1);
        Feed();
        Leave(flourSpoon, flourBag);
        await Enter(paste, water);
        await paste.DroppedOn(wok).Saying(Voices.Sauce);
        await paste.PourInto(wok, Liquid.Thick(Palette.Red), pasteInWok);
        paste.Leave();
        Feed();
        Alongside(mixing.Tool.Enter());
        await Portion.GoIn(water);
        butter.FadeTo(0);
        // Water makes it grow, but brings no snack, unlike Feed.
        Game.Dragon.Grow();
        Look(View.Closer);
        Stand(pipkin: 400, guest: 775);
        await mixing.Begin();
        Alongside(milk.Enter());
        await mixing.Mix();
        mixing.Tool.Leave();
        await Portion.OneByOne(milk);
        Feed();
        milk.Placed.FadeTo(0, 1.5f);
        creamy.Stand(0.05f);
        creamy.FadeTo(1, 1);
        Alongside(garnish.Float());
        await Fetch(590, -395, scale: 0.78f);         // where the dragon is between two faces
        await Game.Dragon.BendsOver(Game.Bowl).Saying(Voices.FillIt);
        // Serve is handed over, not called: BlowInto awaits it while the stream runs, so the bowl
        // fills under it.
        await Game.Dragon.BlowInto(Game.Bowl, wok, Liquid.Thick(Palette.Coral), Game.Serve);
        // Until now the dragon hangs in the wok, and the wok on the stove. It has to move to the
        // dish before the stove leaves, or it would go with it.
        Game.Dragon.CurlRound(Game.Bowl);
        stove.Leave();
        Look(View.Usual);
        Stand(pipkin: 410);                          // out of the dragon's way
        await Dish.MoveTo(0, -290, scale: 1);
        await Next(Dish, withCamera: true);
    }

    /// <summary>Atishoo! That is how a dragon lights a stove.</summary>
    async Task Sneeze(Stove stove)
    {
        // The heat is remembered before it is raised, so that the flame can go back to just what
        // it was.
        var (dragon, heat) = ((Image)stove.Switch, stove.Heat);
        dragon.Picture = Pictures.DragonSneezing;
        Play(Effects.Sneeze);
        stove.Heat = 2.2f * heat;                    // out on all sides
        Game.Pipkin.Duck();
        await dragon.Punch(0.35f, 0.5f);
        (stove.Heat, dragon.Picture) = (heat, Pictures.DragonAwake);
    }

    /// <summary>One more thing is in, and the dragon has grown. The raccoon can't only watch.</summary>
    void Feed()
    {
        // The goal starts at 6.5 and gains 4.4 a time: 19.7 after garlic, onion and tomato, 28.5
        // after flour and paste, 32.9 after water, and milk stops at the limit of 36.
        Game.Dragon.Grow();
        // Does nothing while he still has a stalk in his mouth, which takes 0.35 + 2.6 = 2.95
        // seconds, so quick feeding costs fewer stalks.
        Game.Bamboo.Snack();
    }
}
