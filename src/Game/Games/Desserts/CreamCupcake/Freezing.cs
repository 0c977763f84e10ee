namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>Five cupcakes and two friends get a cold hood over their heads, and come out with chattering teeth and beards of ice. One of the cupcakes is chosen.</summary>
sealed class Freezing(CreamCupcakeGame game) : Panel<CreamCupcakeGame>(game)
{
    const float Small = 0.58f;

    protected override async Task Steps()
    {
        var below = new Image(this, Interface.Shadow, 0, -290, Hood.Large * 900) { Opacity = 0.5f };          // the shadow of the hood
        var tin = new Item(this, Vessels.BakingTray, 395, -262, 840) { IsLoose = false, Scale = new(Hood.Large) };
        Client[] clients = [.. CreamCupcakeGame.Papers.Select((paper, i) => new Client(tin, paper, (i - 2) * 132, 30 + 60 * (i % 2)) { Scale = new(Small) })];
        foreach (var client in clients) client.Flavour = Game.Flavour;
        var hood = new Hood(this) { Meanwhile = () => InARow(clients, 0.3f, static client => client.Rise(1.2f)) };
        foreach (var friend in new[] { Game.Pipkin, Game.Guest }) friend.Resize(new(0.72f));
        Stand(pipkin: -126, guest: 126);             // there is room for them, too
        await tin.DroppedOn(below).Saying(Voices.PutItIn);
        below.FadeTo(0, 0.3f);
        await tin.JumpTo(new(0, -262), 60, 0.3f);
        tin.IsOnTop = false;                         // the hood closes over it
        await hood.Covers(tin);
        await hood.TurnedOn();
        await hood.Work();
        foreach (var client in clients) client.Shivers = true;
        Freeze();
        Play(Effects.Squeak);
        await hood.Lift();
        Alongside(Game.Guest.Says("Choose one!", Voices.ChooseOne));
        var chosen = await OneOf(clients).Pressed().Saying(Voices.ChooseOne);
        Call(chosen);
        await using (Allow(OneOf(clients).Pressed(), client => Call(chosen = client))) await Next();
        Game.Client = new(Dish, chosen.Paper, 0, 230) { Flavour = Game.Flavour, Shivers = true };
        Alongside(Game.Client.Rise(0));

        void Freeze()
        {
            foreach (var friend in new[] { Game.Pipkin, Game.Guest })
            {
                foreach (var (y, width) in new[] { (-128, 190), (122, 250) })
                    Passing(new Image(friend, Pictures.Icicles, 0, y, width, order: 8) { LetsPressesThrough = true });
                friend.Shake(7, 3);
            }
        }

        // Next, please! This one steps forward, and the others wait.
        void Call(Client chosen)
        {
            Game.Stored.Set("cup", Array.IndexOf(clients, chosen));
            foreach (var client in clients) client.ScaleTo(client == chosen ? 1.25f * Small : Small, 0.3f, ease: Ease.Back);
            chosen.Hop(120);
            Game.Pipkin.Cheer();
            Game.Celebration.Burst(chosen.Place);
        }
    }

    protected internal override void TidyUp()
    {
        foreach (var friend in new[] { Game.Pipkin, Game.Guest }) friend.Resize(Vector2.One);
    }
}
