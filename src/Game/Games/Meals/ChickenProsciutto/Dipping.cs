namespace Pipkin.Games.Meals.ChickenProsciutto;

/// <summary>Nothing but sky, and a thundercloud full of herbs and lemon. The child leads each carpet into it, it thunders, and the chicken comes out seasoned.</summary>
sealed class Dipping(ChickenProsciuttoGame game) : Panel<ChickenProsciuttoGame>(game)
{
    const float Apart = 262, Low = -330;
    static readonly float wide = Mains.ChickenBreast.Size.X;
    static readonly Picture seasoned = new Collage(Mains.ChickenBreast.Name, Mains.ChickenBreast.Size, (ChickenProsciuttoGame.Breast, 0, 0, wide),
        (Pantry.HerbsStrewn, -0.18f * wide, 0.06f * wide, 0.36f * wide),
        (Pantry.HerbsStrewn, 0.14f * wide, 0.02f * wide, 0.32f * wide), (Pantry.HerbsStrewn, -0.04f * wide, -0.12f * wide, 0.34f * wide));
    static readonly Spray herbs = new(Sweets.MintLeaf, Vegetables.ParsleyLeaf, Sweets.LemonSlice, Vegetables.BasilLeaf)
    {
        Width = (70, 90), Life = (0.9f, 1.2f), Speed = (120, 320), Direction = -90, Spread = 30, Gravity = 900, Spin = 200, Area = new(300, 20), Rate = 34,
    };

    static int SideOf(int number) => 2 * number - 1;

    protected internal override View View => ChickenProsciuttoGame.Sky;

    protected override async Task Steps()
    {
        var cloud = new Image(this, Pictures.Thundercloud, 0, 270, 900, order: 4);
        var rain = new Particles(cloud, herbs, 0, -170, order: -1);
        _ = new Particles(cloud, herbs with { Rate = 6 }, 0, -170, order: -1) { Flows = true };        // so everybody sees what it is good for
        Image[] carpets = [.. Game.Chicken.Select((_, i) => new Image(this, Pictures.Carpet, Apart * SideOf(i), Low, 520))];
        foreach (var (piece, carpet) in Game.Chicken.Zip(carpets))
        {
            piece.PutOn(carpet, 0, 120);
            piece.Scale = new(1.5f);
        }
        ComeLater([cloud, .. carpets]);
        cloud.WhenTouched = Grumble;
        Stand(pipkin: -735, guest: 735);
        Alongside(Game.Guest.Enter());
        Alongside(cloud.DropIn());
        await InARow(carpets, 0.2f, static carpet => carpet.SlideIn());
        await Each(carpets, left => OneOf(left).DroppedOn(cloud).Saying(Voices.DipIt).Quietly(left.Count == 1), FlyThrough, inTurn: true);
        await Next();

        void Grumble()
        {
            Play(Effects.DrumRoll, speed: 0.6f);
            cloud.Shake(8, 0.4f);
            rain.Burst(3);
        }

        // The second clap is so loud that even the monkey takes off.
        void BlowUp()
        {
            Game.GuestCarpet.IsVisible = true;
            Game.GuestCarpet.Lift = 270;
            Play(Effects.Whee, speed: 1.3f);
            Game.Guest.Cheer();
        }

        // In at the bottom, and out again, golden with herbs.
        async Task FlyThrough(Image carpet)
        {
            var i = Array.IndexOf(carpets, carpet);
            carpet.IsOnTop = false;
            Play(Effects.Whee, speed: 1 + 0.2f * i);
            await carpet.MoveTo(cloud.Position - new Vector2(0, 60), 0.2f);
            Play(Effects.Drum, speed: 0.6f);
            Play(Effects.Cymbal, volume: 0.5f, delay: 0.1f);
            Alongside(new Image(this, Interface.Glow, cloud.Position.X, cloud.Position.Y, 1900, order: 3) { LetsPressesThrough = true }.FadeTo(0, 0.5f).AndGone());
            cloud.Squash(0.15f + 0.1f * i, 0.6f);
            Game.Celebration.Burst(cloud.Place, 20);
            Alongside(rain.Flow(0.9f));
            foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Duck();
            Game.Chicken[i].Picture = seasoned;
            await After(0.25f);
            await carpet.MoveTo(Apart * SideOf(i), Low, 0.3f, ease: Ease.Back);
            carpet.Wobble(20, 0.7f);
            if (i > 0) BlowUp();
        }
    }
}
