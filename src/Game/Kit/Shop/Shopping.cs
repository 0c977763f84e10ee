namespace Pipkin.Kit;

/// <summary>A customer shows what she wants, list after list, and the child takes it off the shelves into her trolley.</summary>
public abstract class Shopping : Panel
{
    readonly Goods[][] lists;
    readonly Article[] articles;

    /// <param name="places">Where goods stand, in any order.</param>
    /// <param name="room">How much each of them may fill.</param>
    protected Shopping(Game game, Trolley trolley, Wishes wishes, Goods[][] lists, (float X, float Foot)[] places, float room, Picture? backdrop = null)
        : base(game, backdrop)
    {
        (this.lists, Trolley, Wishes) = (lists, trolley, wishes);
        game.App.Loop.Random.Shuffle(places);
        articles = [.. lists.SelectMany(static list => list).Select((goods, i) => new Article(this, goods, places[i].X, places[i].Foot, room))];
    }

    protected Trolley Trolley { get; }
    protected Wishes Wishes { get; }

    /// <summary>The customer comes with her trolley.</summary>
    protected abstract Task Arrive();
    /// <summary>What happens when a list is done.</summary>
    protected virtual void Served(int listsLeft) { }

    protected override async Task Steps()
    {
        Wishes.PutOn(this);
        await Arrive();
        foreach (var (i, list) in lists.Index())
        {
            await Wishes.Show(list);
            await Each(articles.Where(article => list.Contains(article.Goods)), left => OneOf(left).DroppedOn(Trolley).Saying(Voices.PutItIn).Quietly(left.Count < list.Length), async article =>
            {
                Game.Say(article.Goods.Name);
                Alongside(Wishes.Grant(article.Goods));
                await Trolley.Load(article);
            });
            Cheer(Trolley);
            Game.Guest.Cheer();
            Served(lists.Length - 1 - i);
        }
        Alongside(Wishes.Close());
        await Next();
    }
}
