namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>
/// It was so cold in the night that all goods are frozen into ice lollies as high as the stall. The child rubs them warm, melts them with a
/// finger, or pulls them out, and off they go into the cart.
/// What is left of a lolly somebody swallows whole, each time somebody smaller.
/// </summary>
sealed class Stall(IceCreamShopGame game, Goods[][] lists) : Shopping(game, lists, [(0, 0)], 215, plates: (0, 105), others: others)
{
    const float Rubbing = 280, Melting = 0.5f;       // how far a finger has to go, and how long it has to stay
    static readonly Sound[] words = [Voices.PickThese, Voices.PullIt, Voices.PressIt];
    static readonly Goods[] others = [new(Mains.Salmon, Voices.Salmon, 5), new(Pantry.KetchupBottle, Voices.Ketchup, 3)];
    static readonly Palette[] flavours = [Palette.Sky, Palette.Pink, Palette.Butter];
    Article? kissing;

    protected override async Task Arrive()
    {
        game.Backdrop = Pictures.IceCreamNoon;
        foreach (var article in Articles) Prices[article].IsVisible = false;
        ComeLater(Articles);
        foreach (var (i, article) in Articles[^others.Length..].Index())             // these nobody has frozen
        {
            (article.IsVisible, article.Position, article.WhenTouched) = (true, new(1080 * i - 540, -320), () => Alongside(Kiss(article)));
            article.Scale *= 1.45f;
            article.Order = 4;
        }
        Stand(pipkin: -640, guest: 640);
        Alongside(Game.Pipkin.Says("Let's go\nshopping!", Voices.LetsGoShopping));
        Alongside(Game.Guest.SlideIn(0.8f));
        await Trolley.RollTo(this, 0, -505);
    }

    protected override async Task Steps()
    {
        var eaten = Task.CompletedTask;
        await Arrive();
        foreach (var (number, list) in Lists.Index())
        {
            var frozen = Articles.Where(article => list.Contains(article.Goods)).ToArray();
            var lolly = new Lolly(this, flavours[number], frozen);
            Play(Effects.Whee, speed: 0.8f);
            lolly.Position = new(0, 1100);
            await lolly.MoveTo(0, 106, 0.45f, ease: Ease.Back);
            await Each(frozen, left => Any([.. left.Select(article => Loosened(article, number, lolly)), OneOf(left).Pressed().TakesBack()])
                .Saying(words[number]).Quietly(left.Count < list.Length), article =>
            {
                lolly.Free(article);
                return Take(article);
            });
            Cheer(Trolley);
            Alongside(eaten = Finish(lolly, number));
        }
        Alongside(Game.Pipkin.Says("Great\nshopping!", Voices.GreatShopping));
        await eaten;                                 // else who goes on at once leaves the dustbin stuck in it
        await Next();
    }

    /// <summary>Each lolly is frozen in another way.</summary>
    static Invitation<Article> Loosened(Article article, int number, Lolly lolly)
    {
        var one = OneOf([article]);
        return number switch
        {
            0 => one.RubbedOn(article, Rubbing, Thaw),
            1 => one.Flung(new(0, -170)),
            _ => one.HeldFor(Melting, filling: Thaw),
        };

        void Thaw(float part) => lolly.Thaw(article, part);
    }

    protected override async Task Load(Article article)
    {
        article.PutOn(this);
        article.IsOnTop = true;
        await article.JumpTo(article.Position + new Vector2(0, 60), 40, 0.15f);
        article.IsOnTop = false;
        await base.Load(article);
    }

    /// <summary>Whole! And whoever did that shivers. The dustbin gives the stick back.</summary>
    async Task Finish(Lolly lolly, int number)
    {
        lolly.Order = 6;
        await lolly.ScaleTo(0.5f, 0.2f);
        if (number < 2)
        {
            var friend = number == 0 ? Game.Guest : Game.Pipkin;
            if (number == 1) Alongside(game.Dustbin.LookOut(game.BehindCounter, 330));
            await friend.Swallow(lolly, height: 60, seconds: 0.5f);
            Play(Effects.Shudder);
            await friend.Shake(14, 0.7f);
            if (number > 0) return;
            Play(Effects.NoseTrumpet, speed: 1.3f);          // and blows it out again, as snow
            new Particles(friend, Sprays.Chips(Pictures.Snowball), 125, 85, order: 5).Burst(20);
            return;
        }
        await game.Dustbin.Try(lolly);
    }

    /// <summary>Nobody wants a fish in her ice cream. So it kisses Pipkin, and the ketchup does as it does.</summary>
    async Task Kiss(Article article)
    {
        if (kissing is not null) return;
        kissing = article;
        var home = article.Rest;                     // the child may have carried it off
        await article.JumpTo(ToLocal(Game.Pipkin.Mouth), 60, 0.3f);
        Play(Effects.Kiss);
        Game.Pipkin.Squash(0.15f);
        Game.Pipkin.OpenMouth(0.8f);
        new Particles(Game.Pipkin, Sprays.Hearts, 0, 40, order: 5).Burst(8);
        await After(0.25f);
        await article.JumpTo(home, 60, 0.3f);
        kissing = null;
        Game.Guest.Cheer();
    }
}
