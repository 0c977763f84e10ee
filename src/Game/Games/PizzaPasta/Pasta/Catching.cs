namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>Down they come! What the child doesn't catch dresses the cat, and may be taken from her.</summary>
sealed class Catching : Panel
{
    const float Above = 680, Ground = -330, Seconds = 4;
    static readonly float[] ways = [610, -560, 380, -320, 760];
    readonly Tower Tower;
    readonly Vessel Basket;
    readonly List<Vegetable> Loose = [];

    public Catching(PastaGame game) : base(game)
    {
        Tower = game.Tower;
        Basket = new(this, Ware.Basket, -40, -195, 600);
        Wait(Basket);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -330));
        await Basket.Enter();
        await Tower.Collapse();
        Alongside(Rain());
        for (var caught = 0; caught < Tower.Caught.Count; caught++)
        {
            var vegetable = await OneOf(Loose).DroppedOn(Basket).Saying(Voices.PutItIn).Quietly(caught > 0);
            Loose.Remove(vegetable);
            Alongside(Catch(vegetable, caught));
        }
        await After(0.8f);
        Cheer(Basket);
        await Tower.Finish();
        await Next();
    }

    async Task Rain()
    {
        foreach (var (i, vegetable) in Tower.Caught.Index())
        {
            Alongside(Fall(vegetable, ways[i]));
            await After(1.4f);
        }
    }

    async Task Fall(Vegetable vegetable, float x)
    {
        vegetable.PutOn(this, x, Above);
        (vegetable.Order, vegetable.Scale) = (5, Vector2.One);
        Loose.Add(vegetable);
        Game.Play(Effects.WhooshIn);
        Alongside(vegetable.TurnTo(-300, Seconds, ease: Ease.Linear));
        await vegetable.MoveTo(x, Ground, Seconds, ease: Ease.Linear);
        if (vegetable.Home is null && Loose.Contains(vegetable)) await vegetable.Dress();
    }

    async Task Catch(Vegetable vegetable, int number)
    {
        vegetable.PutOn(Basket.Inside);
        vegetable.Order = 10 - number;
        Alongside(vegetable.TurnTo(20 - 10 * number, 0.6f));
        Alongside(vegetable.ScaleTo(1, 0.6f));
        await vegetable.JumpTo(new(-140 + 70 * number, 60 + 40 * (number % 2)), 260, 0.6f);
        Game.Play(Effects.DropSoft);
        Game.Celebration.Burst(vegetable.Place, 8);
        await Basket.Squash(0.06f);
    }
}
