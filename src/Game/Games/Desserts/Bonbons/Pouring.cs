namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>
/// Who needs a spoon? The cat dips her paw into the chocolate and slaps it into the moulds, wherever the child wants it. They are made after her, each has a heart of
/// another fruit, and they wake up one by one.
/// </summary>
sealed class Pouring(BonbonsGame game) : Panel<BonbonsGame>(game)
{
    // One eye, a yawn, a lick, and what a cheek!
    static readonly Picture[] awake = [Pictures.AwakeWink, Pictures.AwakeYawn, Pictures.AwakeLick, Pictures.AwakeTongue, Pictures.AwakeSong];
    static readonly Sound[] cries = [Effects.Squeak, Effects.Yawn, Effects.Slurp, Effects.Giggle, Effects.Meow];
    static readonly Picture[] hearts =
        [Sweets.CandyHeartRed, Sweets.CandyHeartYellow, Sweets.CandyHeartGreen, Sweets.CandyHeartRed.Recoloured(Palette.Berry, Palette.Pink), Sweets.CandyHeartPurple];
    readonly List<Mould> woken = [];

    protected internal override View View => View.Over;

    protected override async Task Steps()
    {
        var (tray, chocolate, cat) = (Game.Tray, Game.Chocolate, Game.Guest);
        var bowl = new Vessel(this, BonbonsGame.Jewels, 470, 95, 360, order: 0) { IsVisible = false, IsLoose = false };
        bowl.Fill(chocolate.Colour).Stand();
        const float near = 0.9f;                     // there is so much to be seen in the chocolate
        var paw = cat.Right;
        var dip = new Vector2(460, 185);
        Stand(pipkin: -300);
        foreach (var (friend, x) in new[] { (Game.Pipkin, -330), (cat, 110) }) friend.MoveTo(x, friend.HeightAt(View, near), scale: near);
        tray.PutOn(this, 0, -225);
        (tray.Scale, tray.IsLoose) = (new(1.62f), false);              // it lies under the finger
        foreach (var (mould, heart) in Game.Moulds.Zip(hearts)) mould.Heart = heart;
        await Enter(tray, bowl);
        paw.Strength = 2;                            // an arm, and no straw
        paw.Paw.Scale = new(1.5f);
        await paw.Poke(dip, 0.2f);
        Passing(new Image(paw.Paw, chocolate.Of(Pictures.ChocolateSmear), 0, -16, 84, order: 1) { LetsPressesThrough = true });
        Play(Effects.ButterPlop);
        await Each(Game.Moulds, left => Any(OneOf(left).Played(), OneOf(left).MeantBy(tray, bowl)).Saying(Voices.FillIt), Slap, inTurn: true);
        Alongside(paw.DrawBack());
        Alongside(Sing());
        Cheer(tray);
        bowl.Leave();
        await Next();

        async Task Slap(Mould mould)
        {
            await paw.Poke(mould.Place, 0.13f);
            Play(Effects.ButterPlop);
            tray.Squash(0.05f + 0.02f * woken.Count, 0.3f);
            Game.Pipkin.Hop(30 + 30 * woken.Count, 0.25f + 0.05f * woken.Count);
            Play(cries[woken.Count], volume: 0.7f, delay: 0.2f);
            Alongside(mould.FillUp(chocolate, awake[woken.Count]));
            woken.Add(mould);
            Alongside(Greet([.. woken]));
            bowl.GiveSpoonful();
            Game.Celebration.Burst(mould.Place, 6 * woken.Count);
            await paw.Poke(dip, 0.16f);
        }

        // Whoever is awake greets the new one: each time they are one more.
        async Task Greet(Mould[] all)
        {
            await After(0.4f);
            await InARow(all.Index(), 0.1f, one =>
            {
                Game.PlayNote(Effects.Meow, one.Index, 0.35f);
                one.Item.Filling!.Hop(20 + 12 * all.Length, 0.35f);
                return Task.CompletedTask;
            });
        }

        // All five together, until the tray dances.
        async Task Sing()
        {
            await After(0.4f);
            await InARow(Enumerable.Range(0, 10), 0.14f, note =>
            {
                Game.PlayNote(Effects.Meow, note % 5, 0.5f);
                Game.Moulds[note % 5].Sing();
                tray.Wobble(2, 0.3f);
                return Task.CompletedTask;
            });
        }
    }
}
