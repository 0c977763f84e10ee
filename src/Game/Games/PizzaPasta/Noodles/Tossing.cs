namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>Noodles and three sauces into the wok, and the dragon is tickled three times: first everything hops, then it hops itself, and at last the noodles fly like one. It hands them over in its own way.</summary>
sealed class Tossing : Panel
{
    const int Rockets = 6;
    const float Pouring = 1;                         // seconds, until there is room for the next bottle
    const float Tickle = 260;                        // as far as a finger rubs until it laughs
    static readonly (Picture Bottle, Palette Colour, Vector2 Place, float Turn)[] sauces =
    [
        (Pantry.KetchupBottle, Palette.Red, new(0, 18), 0),
        (Pantry.SoySauceBottle, Palette.Chocolate, new(90, -6), -14),
        (Pantry.GreenSauceBottle, Palette.Lettuce, new(-90, -6), 14),
    ];
    readonly Stove Stove;
    readonly FryingPan Wok;
    readonly Item[] Sauces;
    readonly Sky Sky;
    readonly Band Tongue;
    readonly Image Laughter;
    readonly Particles Flames;
    Item? Held, Licked;

    public Tossing(NoodlesGame game, Stove stove, FryingPan wok) : base(game)
    {
        (Stove, Wok) = (stove, wok);
        Sauces = [.. sauces.Select((sauce, i) => new Item(this, sauce.Bottle, 280 + 220 * i, -260, 180))];
        Sky = new(this, new(stove.Position.X, 40));
        Tongue = new(this, Palette.Pink, 46, order: 7) { IsRibbon = true, IsVisible = false, LetsPressesThrough = true };
        Laughter = new(stove, Pictures.DragonLaughing, width: 620, order: -1) { IsVisible = false, LetsPressesThrough = true };
        Flames = new(stove.Top, Firework.Flames with { Direction = 90, Spread = 50, Area = new(170, 10) }, order: -1);
        ComeLater(Sauces);
    }

    protected override async Task Steps()
    {
        Stand(guest: 260);
        Stove.PutOn(this);
        Serve(560, -325, scale: 0.9f);
        var noodles = Dish.Children.OfType<Food>().Single();
        await Wok.Takes(noodles, Voices.Noodles);
        noodles.Looks = [Pictures.Feast.Recoloured(Palette.Cream, Palette.Crust)];      // soy sauce
        Alongside(Dish.Leave());
        var coming = Enter(Sauces);
        var first = await OneOf(Sauces).DroppedOn(Wok).Saying(Voices.Sauce);
        await coming;
        Item[] others = [.. Sauces.Where(bottle => bottle != first)];
        var last = Lick(noodles, others[1]);
        await Task.WhenAll(Colour(noodles, first), Lend(noodles, others[0]));
        await Tickled(isKnown: false);               // which needn't wait for the frog
        await Giggle(noodles);
        await last;
        await Tickled();
        await Toss(noodles);
        await Tickled();
        await FlyOut(noodles);
        Laughter.IsVisible = false;
        await Dish.Enter();
        await Burp(noodles);
        Alongside(Stove.Leave());
        Alongside(Dish.ScaleTo(1));
        await Dish.MoveTo(0, -300);
        Cheer(Dish);
        await Next(withCamera: true);
    }

    /// <summary>Each sauce has its own place on the noodles, and stays there however they are tossed.</summary>
    async Task Colour(Food noodles, Item bottle)
    {
        var (_, colour, place, turn) = sauces[Array.IndexOf(Sauces, bottle)];
        var drizzle = new Image(noodles, Pictures.Drizzle.Recoloured(Palette.Red, colour), place.X, place.Y, 120, order: 1) { Turn = turn, IsVisible = false, LetsPressesThrough = true };
        await bottle.PourOnto(drizzle, Liquid.Thick(colour), seconds: 0.4f);
        Alongside(bottle.Leave());
    }

    /// <summary>The frog can do that, too.</summary>
    async Task Lend(Food noodles, Item bottle)
    {
        await After(Pouring);
        await Game.Guest.Left.Poke(bottle.Place);
        Held = bottle;
        await Colour(noodles, bottle);
        await bottle.Done();
        Held = null;
        await Game.Guest.Left.DrawBack();
    }

    /// <summary>And he is a frog.</summary>
    async Task Lick(Food noodles, Item bottle)
    {
        await After(2.5f * Pouring);
        Game.Play(Effects.Thwip);
        Game.Guest.OpenMouth(3);
        (Licked, Tongue.IsVisible) = (bottle, true);
        await Colour(noodles, bottle);
        (Licked, Tongue.IsVisible) = (null, false);
    }

    protected override void Advance(float seconds)
    {
        if (Held is not null) Game.Guest.Left.Creep(Held.Place, 1);
        if (Licked is null) return;
        var (mouth, bottle) = (ToLocal(Game.Guest.Mouth), ToLocal(Licked.Place));
        Tongue.Lie(mouth, (mouth + bottle) / 2 + new Vector2(0, 60), bottle);
    }

    /// <summary>Wherever a finger finds it.</summary>
    async Task Tickled(bool isKnown = true)
    {
        await Any(Stove.RubbedOn(Stove, Tickle), Wok.RubbedOn(Wok, Tickle).TakesBack(), OneOf<Thing>([Stove, Wok]).Pressed().TakesBack()).Saying(Voices.FryIt).Quietly(isKnown).ShownAtOnce();
        Laughter.IsVisible = true;
    }

    /// <summary>It tries not to laugh, and everything hops.</summary>
    async Task Giggle(Food noodles)
    {
        Game.Play(Effects.Giggle);
        Stove.Heat = 1.8f;
        Alongside(Stove.Wobble(8, 0.8f));
        Alongside(Wok.Jiggle());
        await noodles.Hop(130, 0.4f);
        await noodles.Hop(190, 0.5f);
    }

    /// <summary>Fire and vegetables go up with it.</summary>
    void Laugh()
    {
        Game.Speaker.Play(Effects.Giggle, speed: 0.7f);
        Game.Play(Effects.StoveOn);
        Game.Play(Effects.WhooshIn);
        Flames.Burst(40);
        Stove.Heat = 1;
        for (var i = 0; i < 2 * Firework.All.Length; i++) Alongside(Fling(Firework.All[i % Firework.All.Length].Piece));
    }

    /// <summary>Now it hops itself. All of it flies up into the night and comes down again as one, all but what the frog has caught.</summary>
    async Task Toss(Food noodles)
    {
        Laugh();
        Alongside(Stove.Hop(110, 0.5f));
        foreach (var part in Wok.Inside.Children.OfType<Content>()) Alongside(part.FadeTo(0, 0.3f));
        Alongside(noodles.Become(0.9f));
        Alongside(noodles.ScaleTo(1, 0.9f));
        Alongside(noodles.TurnTo(noodles.Turn + 360, 0.9f));
        Alongside(LongNoodle.Slurp(Game.Guest, noodles));
        await noodles.Hop(480, 0.95f);
        Game.Play(Effects.ButterPlop);
        Alongside(Stove.Squash(0.12f, 0.4f));
        foreach (var friend in (ReadOnlySpan<Character>)[Game.Pipkin, Game.Guest]) Alongside(friend.Jump());
    }

    /// <summary>Nobody has ever seen such noodles. The frog tries the tail.</summary>
    async Task FlyOut(Food noodles)
    {
        Laugh();
        Alongside(Stove.Squash(-0.14f, 0.5f));
        for (var i = 0; i < Rockets; i++) Alongside(Sky.Rocket(i));
        noodles.IsVisible = false;
        var dragon = new NoodleDragon(this, ToLocal(Wok.Bottom.Place));
        Game.Play(Effects.Whee);
        Game.Pipkin.OpenMouth(2.4f);
        Game.Guest.OpenMouth(2.4f);
        Alongside(Nibble(dragon.Tail));
        var flight = dragon.Fly();
        await After(NoodleDragon.Round);
        Game.Play(Effects.ButterPlop);
        Alongside(noodles.PopUp());
        await flight;
    }

    async Task Nibble(Thing tail)
    {
        await After(1.6f);
        await LongNoodle.Slurp(Game.Guest, tail);
    }

    async Task Fling(Picture picture)
    {
        var (random, wok) = (Game.Loop.Random, ToLocal(Wok.Bottom.Place));
        var piece = new Image(this, picture, wok.X, wok.Y, 70, order: 9);
        Alongside(piece.TurnTo(random.Next(-500, 500), 1));
        await piece.JumpTo(wok + new Vector2(random.Next(-110, 110), 0), random.Next(330, 520), 0.9f);
        piece.Remove();
    }

    /// <summary>It gulps its own fire. That has to come out again.</summary>
    async Task Burp(Food noodles)
    {
        Alongside(Stove.TurnOff());
        Game.Play(Effects.Gulp);
        await Stove.Squash(0.08f, 0.5f);
        Game.Play(Effects.Burp);
        Alongside(Stove.Squash(-0.16f, 0.5f));
        var smoke = new Particles(this, Sprays.Cloud(Interface.SteamPuff)) { Position = ToLocal(Wok.Bottom.Place) };
        smoke.Burst(14);
        await noodles.JumpOnto(Dish, 0, 108, scale: 1.2f, height: 420);
        Game.Play(Effects.ButterPlop);
    }
}
