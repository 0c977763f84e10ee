namespace Pipkin.Games.PizzaPasta.Macaroni;

/// <summary>
/// So many tears: the galley is a sea, and a whale comes up in it. Macaroni, vegetables and cheese become one dish in the helmet on its back, and join the
/// kebabs on their plate.
/// </summary>
sealed class Cooking(MacaroniGame game) : Panel<MacaroniGame>(game)
{
    /// <summary>He would rather swim than cut.</summary>
    static readonly MixingTool swimmer = new(Pictures.Swordfish, 190, Loops.Stir);
    // Two kebabs lean against the macaroni, two stick out behind them like ears, and the last one lies before them.
    static readonly (float X, float Y, float Turn)[] fan = [(-190, 70, 48), (190, 70, -48), (-105, 235, 112), (48, 245, 80), (70, 5, 10)];

    protected override async Task Steps()
    {
        var whale = new Whale(this);
        var (stove, pan) = (whale.Stove, whale.Helmet);
        var splashes = new Particles(this, Tears.Drops with { Direction = 90, Spread = 90 });
        var raft = new Image(this, Pictures.Raft, 560, -385, 560, order: -8) { IsFixed = true };
        _ = new Image(this, Pictures.Flood, 0, -315, 2040, order: -9) { IsFixed = true, WhenTouched = () => splashes.Burst(8, ToLocal(Game.Loop.Pointer.Place)) };
        var oil = new Portion(this, Ingredient.Oil, pan, 590, -260);
        var macaroni = Lay(Ingredient.InBowl(Mains.Macaroni, Voices.Pasta, 1) with { Flow = new Pieces(Pictures.MacaroniPiece) });
        var onion = Lay(Ingredient.InBowl(Vegetables.OnionChopped, Voices.Onion, 0.45f));
        var cucumber = Lay(Ingredient.InBowl(Vegetables.CucumberChopped, Voices.Cucumber, 0.45f));
        var tomato = Lay(Ingredient.InBowl(Vegetables.TomatoChopped, Voices.Tomato, 0.4f));
        var cheese = Lay(Ingredient.InBowl(Pantry.CheeseGrated, Voices.Cheese, 0.55f));
        var mixing = new Mixing(this, swimmer, pan, 560, -300, pan.Heap(Pictures.MacaroniDone, 1.2f)) { Splash = Pictures.MacaroniPiece };
        var served = new Image(Dish, Pictures.MacaroniDone, 0, 132, 595, order: 1) { IsVisible = false };
        ComeLater(stove, oil, macaroni, onion, cucumber, tomato, cheese);
        Stand(pipkin: -790, guest: 740);
        await whale.Surface();
        oil.Asks = macaroni.Asks = some => some.DroppedOn(stove);       // into its mouth is as good
        oil.Gives = whale.Swallow;
        macaroni.Gives = portion => Task.WhenAll(Game.Diving.PutOn(portion.Place), whale.Swallow(portion));
        Alongside(Portion.OneByOne(oil, macaroni));
        await Until(() => Game.Diving.IsReady);
        raft.SlideTo(x: 1400, 1);                    // what is still missing is under water
        await Find(onion);
        await Find(cucumber);
        await Next();
        Game.App.ShowInterstitial();
        await Release(Game.Guest, tomato);
        await Release(Game.Pipkin, cheese);
        await stove.TurnedOn();
        pan.IsHot = true;
        await mixing.Run();
        Cheer(pan);
        await stove.TurnedOff();
        Stand(pipkin: -640, guest: 770);             // the pan comes between them
        stove.MoveTo(-330, -240, scale: 1);
        await Fetch(500, -290);
        await pan.EmptiedOnto(Dish, served, Pictures.MacaroniPiece);
        await Task.WhenAll(fan.Zip(Game.Kebabs, static (place, kebab) =>
        {
            (kebab.Order, kebab.HasShadow) = (place.Y > 100 ? 0 : 2, false);
            return kebab.JumpOnto(kebab.Parent!, place.X, place.Y, scale: 0.8f, height: 200, turn: place.Turn);
        }));
        await Next(Dish, withCamera: true);

        async Task Find(Portion portion)
        {
            await Game.Diving.Find(portion);
            Alongside(whale.Swallow(portion));
        }

        async Task Release(Character friend, Portion portion)
        {
            await new Diver(this, friend).Burst(portion);
            Alongside(Fall());

            // He tumbles first.
            async Task Fall()
            {
                await After(0.35f);
                await whale.Swallow(portion);
            }
        }

        Portion Lay(Ingredient kind) => new(this, kind, pan, 590, -290);
    }

    // All that stands on the water rocks with it.
    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        Turn = 0.8f * MathF.Sin(1.6f * Scene.Clock.Now);
    }
}
