namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>The child gives the cat her tin, and down they come! What isn't caught dresses her, and may be taken from her.</summary>
sealed class Catching : Panel
{
    const float Above = 640, Ground = -330, Seconds = 4.5f, Near = 1.35f;
    static readonly float[] ways = [-230, 170, 640, -640, 800];
    readonly Tower tower;
    readonly Vessel basket;
    readonly List<Vegetable> loose = [];

    public Catching(PastaGame game) : base(game)
    {
        tower = game.Tower;
        basket = new(this, Ware.Basket, -40, -215, 600);
        ComeLater(basket);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -480, guest: 430);
        await tower.StandIn(this);
        await tower.Collapse();
        Alongside(basket.Enter());
        Alongside(InARow(tower.Caught.Zip(ways), 0.6f, rain => Alongside(Fall(rain.First, rain.Second))));
        Allow(OneOf(Hat).DroppedOn(basket).TakesBack(), FetchBack);
        var all = tower.Caught;
        await Each(all, left => OneOf(loose).DroppedOn(basket).Saying(Voices.PutItIn).Quietly(left.Count < all.Count).ShownAtOnce(), Catch);
        Cheer(basket);
        Alongside(tower.Finish());
        await Next();
    }

    /// <summary>Only what sits on her head: what she hasn't got yet can't be taken from her.</summary>
    IEnumerable<Vegetable> Hat => tower.Worn.Where(worn => worn.Parent == Game.Guest && !worn.IsJumping);

    /// <summary>Whoever takes her hat must know that cats have long arms.</summary>
    async Task FetchBack(Vegetable worn)
    {
        worn.Order = 20;
        await worn.JumpOnto(basket.Inside, 60, 110);
        var arm = Game.Guest.ArmTowards(worn.Place);
        await arm.Poke(worn.Place);
        Alongside(arm.DrawBack());
        await worn.Dress();
    }

    async Task Fall(Vegetable vegetable, float x)
    {
        vegetable.PutOn(this, x, Above);
        (vegetable.Order, vegetable.Scale) = (5, new(Near));
        loose.Add(vegetable);
        Play(Effects.WhooshIn);
        vegetable.TurnTo(-300, Seconds, ease: Ease.Linear);
        await vegetable.MoveTo(x, Ground, Seconds, ease: Ease.Linear);
        if (vegetable.Home is null && loose.Contains(vegetable)) await vegetable.Dress();
    }

    /// <summary>It lies in the basket as it stood in the tower: beside and on the others.</summary>
    async Task Catch(Vegetable vegetable)
    {
        loose.Remove(vegetable);
        var number = tower.Caught.Count(other => other.Parent == basket.Inside);
        vegetable.Order = 10 - number;
        await vegetable.JumpOnto(basket.Inside, -140 + 70 * number, 60 + 40 * (number % 2), height: 220, turn: 20 - 10 * number);
        Game.Celebration.Burst(vegetable.Place, 8);
        await basket.Squash(0.06f);
    }
}
