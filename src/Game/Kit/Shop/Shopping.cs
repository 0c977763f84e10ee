using SkiaSharp;
namespace Pipkin.Kit;

/// <summary>A customer shows what she wants, list after list, and the child takes it off the shelves into her trolley.</summary>
public abstract class Shopping : Panel
{
    /// <param name="places">Where goods stand, in any order. If there are fewer, the last of them come to the places of the first.</param>
    /// <param name="room">How much each of them may fill.</param>
    /// <param name="plates">How far below them their prices stand on the shelf, and how wide.</param>
    /// <param name="others">What nobody wants today.</param>
    protected Shopping(ShopGame game, Goods[][] lists, (float X, float Foot)[] places, float room, (float Below, float Width) plates, Picture? backdrop = null,
        params Goods[] others)
        : base(game, backdrop)
    {
        (Lists, Trolley, Wishes) = (lists, game.Trolley, game.Wishes);
        game.App.Loop.Random.Shuffle(places);
        Articles =
        [
            .. from goods in lists.SelectMany(static list => list).Concat(others).Index()
               let place = places[goods.Index % places.Length]
               select new Article(this, goods.Item, place.X, place.Foot, room),
        ];
        foreach (var article in Articles)
        {
            var plate = Prices[article] = new Image(this, Shop.Pictures.PricePlate, article.Position.X, article.Foot - plates.Below, plates.Width, order: 1) { IsFixed = true };
            _ = new Label(plate, $"{article.Goods.Price}$", 0, 0, 0.5f * plate.Height, Palette.Red.Line, SKColors.Transparent, order: 1);
        }
    }

    /// <summary>What she wants, one after the other.</summary>
    protected Goods[][] Lists { get; }
    protected Trolley Trolley { get; }
    protected Wishes Wishes { get; }
    protected Article[] Articles { get; }
    /// <summary>The plate with the price of each.</summary>
    protected Dictionary<Article, Image> Prices { get; } = [];

    /// <summary>The customer comes with her trolley.</summary>
    protected abstract Task Arrive();
    /// <summary>What happens when a list is done.</summary>
    protected virtual void Served(int listsLeft) { }

    /// <summary>What becomes of the plate with its price.</summary>
    protected virtual void Sold(Article article, Image price) { }
    /// <summary>How the child takes what is wanted.</summary>
    protected virtual Invitation<Article> Chosen(Choice<Article> wanted) => wanted.DroppedOn(Trolley);
    /// <summary>How that gets into the trolley.</summary>
    protected virtual Task Load(Article article) => Trolley.Load(article);

    protected override async Task Steps()
    {
        await Arrive();
        foreach (var (i, list) in Lists.Index())
        {
            await Wishes.Show(list);
            await Each(Articles.Where(article => list.Contains(article.Goods)),
                left => Chosen(OneOf(left)).Saying(Voices.PutItIn).Quietly(left.Count < list.Length), Take);
            Cheer(Trolley);
            Game.Guest.Cheer();
            Served(Lists.Length - 1 - i);
        }
        await Next();
    }

    /// <summary>Something was chosen, and goes into the trolley.</summary>
    protected virtual async Task Take(Article article)
    {
        Game.Say(article.Goods.Name);
        Wishes.Grant(article.Goods);
        Sold(article, Prices[article]);
        await Load(article);
    }
}
