namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>All of it comes from above: a ball of sauce bursts, a moon of cheese crumbles on its way round, and each of three bowls shoots off to bring a shower of meteors.</summary>
sealed class Covering : Panel
{
    const int Meteors = 3;                           // from each bowl
    static readonly Cuttable[] toppings = [Cuttable.Tomato, Cuttable.Olive, Cuttable.Mushroom];
    readonly OvenPizzaGame game;
    readonly Item Sauce, Moon;
    readonly Vessel[] Bowls;
    readonly Particles Splashes, Snow, Crumbs;
    readonly Image[] heaps = new Image[toppings.Length];
    readonly List<Meteor> falling = [];
    int landed;

    public Covering(OvenPizzaGame game) : base(game)
    {
        this.game = game;
        Sauce = Float(Pictures.SauceBlob, 370);
        Moon = Float(Pictures.CheeseMoon, 250);
        Splashes = new(this, OvenPizzaGame.Splash, 0, -230, order: 9);
        Snow = new(this, Sprays.Falling(Pantry.CheeseGrated) with { Width = (90, 70), Life = (0.4f, 0.6f), Area = new(60, 10) }, order: 7);
        Crumbs = new(this, Sprays.Stars with { Width = (30, 12), Life = (0.3f, 0.6f) }, order: 9);
        Bowls = [.. toppings.Select((topping, i) =>
        {
            var bowl = new Vessel(this, Ware.SmallBowlWhite, 330 * (i - 1), i == 1 ? 370 : 270, 250, order: 3);
            heaps[i] = new(bowl.Inside, topping.Heap, 0, 58, 185);
            return bowl;
        })];
        _ = new Weightless(Sauce, [Sauce, Moon, .. Bowls]);
        ComeLater([Sauce, Moon, .. Bowls]);
    }

    Item Float(Picture picture, float width) => new(this, picture, 0, 230, width, order: 8) { HasShadow = false };

    protected override async Task Steps()
    {
        Stand(pipkin: -690, guest: 690);
        await Fetch(0, -280);
        await Sauce.Enter();
        await Sauce.DroppedOn(Dish).Saying(Voices.SpreadIt);
        await Burst();
        await Moon.Enter();
        await Moon.DroppedOn(Dish).Saying(Voices.Cheese);
        await Orbit();
        Cheer(Dish);
        await Enter(Bowls);
        using (Allow(OneOf(falling).Played().TakesBack(), meteor => meteor.Crackle()))
            await Each(Bowls, left => Any(OneOf(left).Pressed(), OneOf(left).HeldFor(0.2f).TakesBack(), Dish.PressedFor(() => left[0]).TakesBack())
                .Saying(Voices.DecorateIt).Quietly(left.Count < Bowls.Length), Shower);
        await Game.Pipkin.SlideTo(x: -550);
        await PutOnPipkin(Bowls[^1]);
        Cheer(Dish);
        await Next();
    }

    async Task Burst()
    {
        await Sauce.MoveToPlace(game.Pie.Place, 0.3f, ease: Ease.In);
        (Sauce.IsVisible, game.Pie.Sauce.Opacity) = (false, 1);
        Game.Play(Effects.Splash);
        Splashes.Burst(30);
        Alongside(Game.Pipkin.Duck());
        Alongside(Game.Guest.Duck());
        await game.Pie.Sauce.Squash(0.4f);
    }

    /// <summary>Twice round the pizza. What is left then is the frog's.</summary>
    async Task Orbit()
    {
        const int laps = 2, corners = 16;
        Game.Play(Effects.Whee);
        Moon.IsOnTop = Snow.Flows = true;
        for (var i = 0; i <= laps * corners; i++)
        {
            var (part, angle) = (i / (float)(laps * corners), 2 * MathF.PI * i / corners);
            (Snow.Position, game.Pie.Cheese.Opacity) = (Vector2.Lerp(Moon.Position, Dish.Position, 0.3f), part);
            foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Glance(Moon.Place);
            Alongside(Moon.ScaleTo(1 - 0.6f * part, 0.07f));
            await Moon.MoveTo(new Vector2(230 * MathF.Sin(angle), 70 + 110 * MathF.Cos(angle)), i == 0 ? 0.25f : 0.07f, ease: Ease.Linear);
        }
        Snow.Flows = false;
        Alongside(Game.Guest.Taste(Moon));
    }

    /// <summary>Up it goes, and what was in it comes down burning.</summary>
    async Task Shower(Vessel bowl)
    {
        const float apart = 0.2f;
        var kind = Array.IndexOf(Bowls, bowl);
        await ShootOff(bowl);
        heaps[kind].IsVisible = false;
        Game.Play(Effects.Whistle);
        List<Task> flights = [];
        for (var i = 0; i < Meteors; i++)
        {
            flights.Add(Fall(toppings[kind].Slice, new(bowl.Position.X + 130 * (i - 1), 640)));
            await After(apart);
        }
        await Task.WhenAll(flights);
    }

    async Task Fall(Picture slice, Vector2 start)
    {
        var place = game.Pie.Places.Next();
        var meteor = new Meteor(this, slice, start);
        falling.Add(meteor);
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Glance(meteor.Place);
        await meteor.Fall(ToLocal(game.Pie.ToScene(place)));
        falling.Remove(meteor);
        _ = new Image(game.Pie, slice, place.X, place.Y, Meteor.Wide, order: 10) { LetsPressesThrough = true };
        Game.PlayNote(Effects.Pop, landed++);
        Crumbs.Burst(8, meteor.Position);
        Alongside(Dish.Squash(0.05f, 0.2f));
    }

    async Task ShootOff(Vessel bowl)
    {
        var flame = new Image(bowl, Interface.Flame, 0, -130, 90, order: -4) { Turn = 180, LetsPressesThrough = true };
        bowl.IsOnTop = true;
        Game.Play(Effects.WhooshOut);
        Alongside(bowl.TurnTo(0, 0.15f));
        await bowl.MoveTo(bowl.Position + new Vector2(0, 900), 0.6f, ease: Ease.In);
        flame.Remove();
    }

    /// <summary>What the toppings were in is a helmet now: Pipkin belongs to the crew, too.</summary>
    async Task PutOnPipkin(Vessel bowl)
    {
        var hat = new Vector2(0, 178);
        Alongside(bowl.TurnTo(180, 0.4f));
        await bowl.JumpTo(ToLocal(Game.Pipkin.ToScene(hat)), 150, 0.5f);
        _ = new Image(Game.Pipkin, Ware.SmallBowlWhite.Front, hat.X, hat.Y, 230, order: 1) { Turn = 180, LetsPressesThrough = true };
        bowl.IsVisible = false;
        Game.Play(Effects.DropPlate);
        Game.Pipkin.Cheer();
        Alongside(Game.Guest.Hop(30));
    }
}
