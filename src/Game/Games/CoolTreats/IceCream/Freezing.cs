namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>The cream rolls up the mountain in a snowball, and comes down frozen. Three scoops become a tower.</summary>
sealed class Freezing(IceCreamGame game, Stirring stirring) : Panel<IceCreamGame>(game)
{
    static readonly Spray snowfall = new(Appliances.IceFlower)
    {
        Width = (36, 64), Life = (1.8f, 2.6f), Speed = (350, 600), Direction = -90, Spread = 30, Gravity = 60, Spin = 90, Area = new(980, 20), Rate = 40,
    };

    protected override async Task Steps()
    {
        var (tower, mixed) = (Game.Tower, stirring.Bowl);
        var bowl = new Vessel(this, Ware.Bowl(Palette.Sky, Pictures.IceBowlFront), -480, -280, 460);
        var stiff = bowl.Fill(Palette.Cream);
        Content[] peaks = [.. Enumerable.Range(0, 5).Select(_ => bowl.Heap(Pictures.SnowyHill, 0.42f))];
        var (slush, ice) = (bowl.Fill(Vessels.BowlFillBatter), bowl.Fill(Pictures.ThreeIces));
        var flurry = new Particles(this, snowfall, y: 560, order: Layers.Controls - 2);
        var fruity = snowfall with { Pictures = [Sweets.Strawberry, Pantry.ChocolatePiece], Life = (0.5f, 0.6f), Area = new(60, 20), Rate = 14 };
        var flavours = new Particles(this, fruity, 229, 560, Layers.Controls - 2);
        var snowball = new Snowball(this, 270, -170);
        var scoop = new Spoon(this, Vessels.IceCreamScoop, Vessels.IceCreamScoopVanilla, -150, -200, 225) { From = bowl, Sound = Effects.Lever, Above = 30 };
        ComeLater(bowl, snowball, scoop);
        mixed.PutOn(this, 300, -235);
        Stand(pipkin: -660, guest: 760);
        await bowl.Enter();
        await mixed.DroppedOn(bowl).Saying(Voices.PourItIn);
        stirring.Snow.FadeTo(0, 0.3f);
        await mixed.TipOnto(stiff, Pictures.SnowyHill);
        foreach (var peak in peaks) Alongside(peak.Rise(0.7f));
        mixed.ScaleTo(0, 0.25f, delay: 0.7f, ease: Ease.In);      // it would fly over somebody's face
        await Game.Brings(snowball);
        await snowball.Takes(bowl, Game.Guest);
        await snowball.RollsUp();
        await Stiffen();
        await snowball.ComesDown(Game.Pipkin, Game.Guest);
        Alongside(bowl.JumpOnto(this, -480, -280));
        snowball.IsVisible = false;
        foreach (var soft in (Content[])[stiff, .. peaks, slush]) soft.Opacity = 0;
        Stand(pipkin: -230, guest: 560);
        tower.PutOn(this, 170, -15);
        await Enter(tower, scoop);
        foreach (var flavour in tower.Flavours.ToArray())
        {
            scoop.Full = Vessels.IceCreamScoopVanilla.Recoloured(Palette.Cream, flavour);
            await scoop.EmptiedOn([tower], _ => tower.Takes(scoop.Place), Voices.IceCream);
        }
        Leave(scoop, bowl);
        await Next();

        // It is so cold that it snows on everybody, and on the peak what makes three flavours of one.
        async Task Stiffen()
        {
            const float seconds = 1.5f;              // it has been rolling in the snow already
            Alongside(flurry.Flow(seconds));
            Alongside(flavours.Flow(seconds / 2));
            foreach (var friend in (Character[])[Game.Pipkin, Game.Guest])
            {
                friend.Shake(7, seconds);
                friend.Glance(snowball.Place, seconds);
            }
            foreach (var look in new[] { slush, ice })
            {
                look.Stand(0.01f);
                await look.FadeTo(1, seconds / 2);
            }
        }
    }
}
