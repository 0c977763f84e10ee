namespace Pipkin.Kit;

/// <summary>How a game ends: the dish stands large in the middle, and friends eat it.</summary>
public abstract partial class Game
{
    Image? partyPlace;
    Party? party;
    Action? invite;                                  // whoever comes at the next touch

    /// <summary>What stands in the middle of the party, if not the dish.</summary>
    public Thing? Treat { get; set; }
    /// <summary>Who comes to the party.</summary>
    protected virtual Character[] Friends => [Pipkin, Guest];
    /// <summary>On which side of them the treat stands there: -1 is left, and in the middle everybody stands round it.</summary>
    protected internal virtual int PartySide => 0;
    /// <summary>Whether the treat hangs from the ceiling there, over everybody's heads.</summary>
    protected internal virtual bool PartyHangs => false;
    /// <summary>From where the child sees it: at a great pizza from above, or into faces that are full.</summary>
    protected virtual View PartyView => View.Usual;
    /// <summary>Where each of them is there: behind the table, or anywhere else, as large as it likes.</summary>
    protected internal virtual Spot PlaceAtParty(int friend) => PartySide == 0 ? (2 * friend / (Friends.Length - 1f) - 1) * 620 : PartySide * (350 * friend - 760);
    /// <summary>Where the party is, if the game has no counter to stand behind.</summary>
    protected virtual Picture? PartyPlace => null;
    /// <summary>What the treat is like inside, if all of it is alike: a bite shows that.</summary>
    protected virtual Palette? Crumb => null;
    /// <summary>What of its own pictures nobody eats: what food is taken out of stays where it is, and what sticks in the food sinks with it.</summary>
    protected internal virtual Picture[] Wrapping => [];
    protected internal virtual Picture[] Ornaments => [];
    /// <summary>What friends may eat of it at the party, if not all that is on it.</summary>
    protected virtual IEnumerable<Thing>? Food => null;
    /// <summary>Whether all of it was eaten at a table: the guest wants more, and one more comes to the party.</summary>
    protected virtual bool IsSecondHelping => false;
    /// <summary>Whether the hand shows there how a piece is torn off and led to a mouth. Else it taps, and either will do.</summary>
    protected internal virtual bool IsFedByHand => false;
    /// <summary>How many pieces go into a mouth at once, where there are many small ones.</summary>
    protected internal virtual int AtOnce => 1;
    /// <summary>How they taste it.</summary>
    protected virtual Tasting? Taste(Thing treat) => Food is { } food ? new Nibbling(treat, food, Crumb) : Tasting.Of(treat, Crumb);

    /// <summary>What happens at the party when somebody bites into it for the first time.</summary>
    protected internal virtual Task FirstBite() => Task.CompletedTask;

    /// <summary>The party isn't at a table: the dish is here, so large, and stays so.</summary>
    protected void Hold(Vector2 place, float scale, float seconds = 0.5f)
    {
        Treat = new(this, place.X, place.Y) { IsFixed = true };
        Dish.PutOn(Treat);
        Dish.HasShadow = false;
        Dish.ScaleTo(scale, seconds);
        Dish.MoveTo(0, 0, seconds, ease: Ease.Back);
    }

    /// <summary>The very last joke, when nothing is left: what an empty dish is good for.</summary>
    protected internal virtual Task LastBite() => InARow(Friends, 0.3f, static friend => friend.Bow());

    /// <summary>What is eaten after that, as long as the child plays: with <see cref="Serve"/>, the first one, the second, and so on, each larger or of another kind.</summary>
    protected internal virtual Thing? ServeAfters(int time) => null;
    /// <summary>How that comes.</summary>
    protected internal virtual Task ShowAfters(Thing dish) => dish.PopUp();
    /// <summary>Somebody has had a mouthful of that, the first one, the second, and so on. Who else is there may have some of the rest.</summary>
    protected internal virtual void ShareAfters(Bites rest, int mouthful) { }

    /// <summary>Food so large that friends bite into it where it is.</summary>
    protected Thing Serve(Picture food, float x, float y, float width, int order = 0)
    {
        var dish = new Thing(this, x, y, order);
        _ = new Image(dish, food, width: width);
        return dish;
    }

    /// <summary>The same, straight from the fire, and so high on this ground.</summary>
    protected Thing ServeHot(Picture food, float x, float ground, float high, int order = 0)
    {
        var dish = Serve(food, x, ground + high / 2, high * food.Size.X / food.Size.Y, order);
        var steam = Sprays.Steam with { Area = new(90, 0.17f * high) };          // it comes out of whatever is left
        _ = new Particles(dish, steam, y: steam.Area.Y, order: -2) { Flows = true };
        return dish;
    }

    /// <summary>The last joke is told, and the party goes on: each touch brings one more of those who live here.</summary>
    /// <param name="places">Where they have room, and hide nobody.</param>
    protected void Invite(Picture somebody, float width, Sound voice, params (float X, float Y)[] places)
    {
        var come = 0;
        Invite(() =>
        {
            if (come == places.Length) return;
            var (x, y) = places[come];
            this.PlayNote(voice, come++);
            Alongside(new Onlooker(this, somebody, x, y, width, voice) { Order = Layers.Controls - 4, IsVisible = false }.PopUp());
        });
    }

    /// <summary>The same, where something else happens at each touch.</summary>
    protected void Invite(Action comes) => invite = comes;

    /// <summary>What the dish is good for at last, before the party begins. A guest who is on it then stays there.</summary>
    protected virtual Task Finale() => Task.CompletedTask;

    /// <summary>The party, and the way back to the selection.</summary>
    async Task End(Panel panel)
    {
        Finish();
        controls.FadeTo(0);
        await LetAllArrive();
        await CloseOffers();                         // what was laid on the dish meanwhile is eaten, too, and no longer moved
        var treat = Treat ?? (Dish.Children.Any(static thing => thing.IsVisible) ? Dish : null);
        if (treat == Dish && !Dish.IsShown) (Dish.IsVisible, Dish.Scale, Dish.Turn) = (true, Vector2.One, 0);      // what was eaten is served again, for all
        treat?.PutOn(this);
        treat?.IsLoose = false;                      // who pulls at it means what is on it
        foreach (var friend in Friends) friend.ComeBack(this);
        panel.IsVisible = false;
        panel.Clear();
        if (treat is not null && IsSecondHelping) await ServeAgain(treat);
        await Finale();
        treat = Treat ?? treat;                      // that may have made something else of it
        partyPlace?.IsVisible = true;
        Look(PartyView, 0.6f);
        party = new(this, treat, treat is null ? null : Taste(treat), Friends);
        await party.Run();
        App.Load(WayOut);
    }

    /// <summary>Who has eaten all wants more, and down it comes.</summary>
    async Task ServeAgain(Thing treat)
    {
        treat.IsVisible = false;
        Alongside(Guest.Says(App.Playing!.Tile, Voices.MorePlease));
        Alongside(InARow(Friends, 0.15f, static friend => friend.Hop(40)));
        await After(0.4f);
        await treat.DropIn();
    }

    /// <summary>What still flies or pours gets there first, in a hurry.</summary>
    async Task LetAllArrive()
    {
        const float hurry = 3, longest = 3;
        var (closing, latest) = (CloseOffers(), Clock.Now + longest);
        Clock.Rate = hurry;
        await Until(() => closing.IsCompleted && !IsFlying(Treat ?? Dish) || Clock.Now >= latest);
        Clock.Rate = 1;

        static bool IsFlying(Thing thing) => thing.Children.Any(static part => part.IsOnTop && part.IsShown || IsFlying(part));
    }
}
