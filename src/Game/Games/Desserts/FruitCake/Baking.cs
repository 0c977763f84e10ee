namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>Two tins are buttered, and whoever sits in them slips out. They get their batter, an oven under a striped roof comes down, and everybody rides round it.</summary>
sealed class Baking(FruitCakeGame game) : Panel<FruitCakeGame>(game)
{
    const float Beside = 590;                        // the middle, where the oven will stand
    static readonly Ware tin = new(Vessels.CakeTinBack, Vessels.CakeTinFront);

    Vessel Stand(Ware ware, float x, Picture batter)
    {
        var bowl = new Vessel(this, ware, x, -240, 320);
        Teacup.AddHandle(bowl);
        bowl.Fill(batter).StandAt(1);
        return bowl;
    }

    protected override async Task Steps()
    {
        var tray = new Roundabout(this, 0, -232, width: 1200);
        var canopy = new Canopy(tray, Game.Pipkin.Faces);
        Vessel[] tins = [.. new[] { -268, 268 }.Select(x => new Vessel(this, tin, x, -200, 495, order: 2))];
        var butter = tins.ToDictionary(static tin => tin, static tin =>
            new Image(tin.Inside, Pictures.TinShine, width: tin.Width)
            { Fill = 0, FillFrom = FillFrom.Left, IsSoft = true, LetsPressesThrough = true });
        Food[] cakes = [Rise(tins[0], Vessels.CakeTinFillBatterCocoa, Vessels.CakeTinFillCakeCocoa),
            Rise(tins[1], Vessels.CakeTinFillBatter, Vessels.CakeTinFillCake)];
        var brush = new Item(this, Vessels.PastryBrush, 0, -408, 110, order: 6) { Lies = Item.Lying, WorkingEnd = new(0, -125) };
        Vessel[] bowls = [Stand(Teacup.Pink, -795, Vessels.BowlFillBatter.Recoloured(Palette.Cream, Palette.Chocolate)),
            Stand(Teacup.Lilac, 725, Vessels.BowlFillBatter)];

        static Food Rise(Vessel tin, Picture batter, Picture cake) => new(tin.Inside, batter, 0, 0, tin.Width, order: 2) { Looks = [cake], Opacity = 0 };
        Game.Pipkin.IsVisible = true;
        Stand(pipkin: -640, guest: 640);
        var bathing = tins.Zip([Game.Pipkin, Game.Guest]).ToDictionary(static one => one.First, static one => (Friend: one.Second, Place: one.Second.Rest));
        foreach (var (bath, bather) in bathing) Alongside(bather.Friend.GetOn(bath, new(0, 172), 0.95f, order: 0));
        for (var left = tins.ToList(); left.Count > 0;) left.Remove(await Spread(left));
        brush.Leave();
        await Each(bowls, left => OneOf(left).DroppedOn(tray).Saying(Voices.PourItIn), Fill);
        foreach (var tin in tins) await tin.Done();
        Stand(pipkin: -1300, guest: 1300);                    // they have taken their seats
        foreach (var (tin, side) in tins.Zip([-1, 1])) tin.JumpTo(new(side * Beside, -215), 160, 0.5f);
        await canopy.Comes();
        await canopy.Oven.Bakes(tins, ByHand.Opened | ByHand.Shut | ByHand.TurnedOn | ByHand.TurnedOff, cakes);
        await Next(tray);

        // The child butters one of them, with the brush or with a finger. What it leaves out the brush does by itself.
        async Task<Vessel> Spread(IReadOnlyList<Vessel> left)
        {
            var touched = await Any([.. left.Select(tin => OneOf<Thing>([brush, tin]).RubbedOn(tin, 350, filling: part => Tickle(tin, part))),
                OneOf<Thing>([brush, .. left]).Pressed().TakesBack()]).Saying(Voices.BrushIt).Quietly(left.Count == 1);
            var tin = touched as Vessel ?? left.MaxBy(tin => butter[tin].Fill)!;
            await brush.Reach(tin.ToScene(-0.35f * tin.Width, 0), brush.WorkingEnd, turn: 0, seconds: 0.15f);
            butter[tin].FillTo(1, 0.3f);
            await brush.Reach(tin.ToScene(0.35f * tin.Width, 0), brush.WorkingEnd, turn: 0);
            brush.GoHome();
            Alongside(SlipOut(tin));
            return tin;
        }

        void Tickle(Vessel tin, float part)
        {
            butter[tin].Fill = part;
            bathing[tin].Friend.Smile();
            bathing[tin].Friend.Turn = 9 * MathF.Sin(25 * part);
        }

        // So much butter! Up he shoots like a piece of soap.
        async Task SlipOut(Vessel tin)
        {
            var (friend, place) = bathing[tin];
            Play(Effects.Whee, speed: friend == Game.Pipkin ? 1 : 1.15f);
            Play(Effects.Squeak);
            friend.TurnTo(0, 0.3f);
            friend.OpenMouth(0.6f);
            await friend.GetOn(Game, place, 1, Layers.Friends);
            friend.Cheer();
        }

        async Task Fill(Vessel bowl)
        {
            var number = Array.IndexOf(bowls, bowl);
            cakes[number].FadeTo(1, 0.7f, delay: 0.7f);
            await bowl.PourInto(tins[number], Liquid.Thick(number == 0 ? Palette.Chocolate : Palette.Cream), seconds: 0.7f);
            bowl.Leave();
        }
    }
}
