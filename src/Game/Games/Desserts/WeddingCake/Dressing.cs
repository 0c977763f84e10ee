namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>The cake stands large in the middle, and the elephant wears it as her gown. Gifts come from its left, and the groom looks on from the right.</summary>
abstract class Dressing : Panel
{
    const float Aside = 480;
    protected static readonly Palette[] Colours = [Palette.White, Palette.Sky, Palette.Butter, Palette.Plum, Palette.Cream, Palette.Pink];
    protected readonly WeddingCakeGame Wedding;
    Image? frill;
    float nextGiggle;
    int giggles;

    protected Dressing(WeddingCakeGame game) : base(game) => Wedding = game;

    protected Task FetchCake()
    {
        Stand(pipkin: 792, guest: Aside);
        return Fetch(40, -252, WeddingCakeGame.Near);
    }

    /// <summary>Into the top of the cake up to her waist, or onto one more tier.</summary>
    /// <param name="place">Where that will be, if it isn't there yet.</param>
    protected async Task WearCake(Tier top, Vector2? place = null)
    {
        const float waist = 196, part = 0.00158f;    // of the tier's width
        var size = part * Math.Clamp(top.Width, 310, 345);
        if (frill is null)
        {
            frill = Passing(new Image(Game.Guest, Pictures.Frill, 0, 8 - waist, 420, order: 6) { LetsPressesThrough = true });
            Alongside(frill.PopUp());
        }
        await Game.Guest.GetOn(Dish, (place ?? top.Position) + top.Top + new Vector2(0, waist * size), size, order: 12);
        Game.Guest.Cheer();
    }

    /// <summary>There is room up there for others.</summary>
    protected async Task TakeOffCake()
    {
        frill?.IsVisible = false;
        await Game.Guest.GetOn(Game, new(Aside, Game.Pipkin.Position.Y), 1, Layers.Friends);
    }

    protected internal override void TidyUp() => Game.Guest.ComeBack(Game, Aside);

    /// <summary>Whatever touches her gown tickles, and the more the longer that goes on.</summary>
    void Tickle()
    {
        if (Game.Clock.Now < nextGiggle || Game.Guest.Parent != Dish) return;
        nextGiggle = Game.Clock.Now + 0.45f;
        Play(Effects.Giggle, speed: 0.9f + 0.08f * Math.Min(8, ++giggles));
        Game.Guest.Smile();
        Game.Guest.Wobble(4 + 2 * Math.Min(8, giggles), 0.5f);
        if (giggles > 3) Dish.Squash(0.02f * Math.Min(4, giggles - 3), 0.4f);
    }

    /// <summary>The child takes one or the other until it is content. Who only taps has meant it, too.</summary>
    /// <param name="take">What the hand does with this kind.</param>
    protected async Task Choose(Tray gifts, Func<Choice<TrayChoice>, Invitation<TrayChoice>> take, Func<TrayChoice, Task> serve)
    {
        var all = OneOf(gifts.Choices);
        var taken = Any(take(all), Any(all.LetGoOn(Dish), all.Pressed()).TakesBack());
        gifts.Open();
        await serve(gifts.Take(await taken.Saying(Voices.DecorateIt)));
        await using (Allow(taken.TakesBack(), choice => serve(gifts.Take(choice)))) await Tick();
        gifts.Close();
    }

    /// <summary>The child moves this over the cake.</summary>
    protected virtual void Rub(TrayChoice choice) { }

    protected override void Advance(float seconds)
    {
        if (Game.Loop.Pointer.Held is not TrayChoice choice || choice.Tray.Parent != this || !Dish.Covers(choice.Place)) return;
        Rub(choice);
        Tickle();
    }
}
