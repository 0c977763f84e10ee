namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>The child gives the cat her tuna, and down they come! What nobody catches dresses the cat, and may be taken from her.</summary>
sealed class Catching : Panel
{
    const int ByHand = 3;
    const float Above = 680, Ground = -330, Seconds = 5, Near = 1.35f;
    static readonly float[] ways = [720, 840, 655, -140, 60];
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
        Alongside(Game.Pipkin.SlideTo(x: -480));
        Alongside(Game.Guest.SlideTo(x: 430));
        await Tower.StandIn(this);
        await Tower.Collapse();
        Alongside(Basket.Enter());
        Alongside(Rain());
        Allow(OneOf(Tower.Worn).DroppedOn(Basket).TakesBack(), FetchBack);
        for (var caught = 0; caught < ByHand; caught++)
        {
            var vegetable = await OneOf(Loose).DroppedOn(Basket).Saying(Voices.PutItIn).Quietly(caught > 0);
            Loose.Remove(vegetable);
            Alongside(Catch(vegetable, caught));
        }
        await FollowThem();
        await After(0.8f);
        Cheer(Basket);
        await Tower.Finish();
        await Next();
    }

    /// <summary>Whoever takes her hat must know that cats have long arms.</summary>
    async Task FetchBack(Vegetable worn)
    {
        worn.PutOn(Basket.Inside);
        worn.Order = 20;
        await worn.JumpTo(new(60, 110), 120, 0.35f);
        var arm = Game.Guest.ArmTowards(worn.Place);
        await arm.Poke(worn.Place);
        Alongside(arm.DrawBack());
        await worn.Dress();
    }

    async Task Rain()
    {
        for (var i = 0; i < ByHand; i++)
        {
            Alongside(Fall(Tower.Caught[i], ways[i]));
            await After(1);
        }
    }

    /// <summary>The others know the way by now.</summary>
    async Task FollowThem()
    {
        for (var i = ByHand; i < Tower.Caught.Count; i++)
        {
            var vegetable = Tower.Caught[i];
            vegetable.PutOn(this, ways[i], Above);
            vegetable.Scale = Vector2.One;
            Game.Play(Effects.WhooshIn);
            Alongside(Catch(vegetable, i));
            await After(0.4f);
        }
    }

    async Task Fall(Vegetable vegetable, float x)
    {
        vegetable.PutOn(this, x, Above);
        (vegetable.Order, vegetable.Scale) = (5, new(Near));
        Loose.Add(vegetable);
        Game.Play(Effects.WhooshIn);
        Alongside(vegetable.TurnTo(-300, Seconds, ease: Ease.Linear));
        await vegetable.MoveTo(x, Ground, Seconds, ease: Ease.Linear);
        if (vegetable.Home is null && Loose.Contains(vegetable)) await vegetable.Dress();
        for (; Loose.Contains(vegetable); await After(0.3f))
        {
            if (vegetable.Home is null) await vegetable.Wobble(14);
        }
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
