namespace Pipkin.Games.Snacks.Samosa;

/// <summary>The second dough is green, and whirls on top of the rolling pin: the flatter it is, the higher it lifts the whole stall. Cut in two, it lifts it no longer.</summary>
sealed class TakingOff(SamosaGame game) : Panel<SamosaGame>(game)
{
    static readonly Craft snipping = Craft.Cutting with { Picture = Vessels.Scissors, Noise = Effects.Slice };

    protected override async Task Steps()
    {
        var hub = new Vessel(this, SamosaGame.Runway, 0, -290, 400) { Scale = new(1.2f) };
        hub.Fill(Green(Vessels.BowlFillDoughLumps)).Stand();
        var pin = new Image(hub.Inside, Vessels.RollingPin, 0, 190, 470, Layers.Surface) { Turn = 90 };
        var ball = new Food(hub.Inside, Green(Mains.DoughBall), -90, 90, 230, Layers.Surface + 1)
            { Looks = [Green(Mains.DoughFlat1), Green(Mains.DoughFlat2), Green(Mains.DoughFlat3)], Spreads = true };
        var (whirring, scissors) = (new Noise(ball, Loops.MixerMotor), new Tool(this, snipping, 480, -330));
        Food[] halves = [Half(-1), Half(1)];
        ComeLater([hub, scissors, .. halves]);
        Stand(pipkin: -560, guest: 560);
        await hub.Enter();
        pin.Wobble(14, 1.2f);
        Game.Guest.Glance(pin.ToScene(0, 200), 1.5f);       // what is that good for?
        await ball.DroppedOn(pin).Saying(Voices.Dough);
        await ball.JumpOnto(hub.Inside, 0, 430);
        await ball.RubbedOn(ball, 1200, Whirl, isWhirling => whirring.IsOn = isWhirling).Saying(Voices.RollIt);
        await scissors.Enter();
        await Any(scissors.DroppedOn(ball), ball.Pressed().TakesBack()).Saying(Voices.CutIt);
        await scissors.Cut(ball, ball.Place);
        ball.IsVisible = false;
        scissors.Leave();
        Alongside(hub.HopOff());
        foreach (var half in halves)
        {
            var place = half.Position;
            (half.IsVisible, half.Position) = (true, ball.Place);
            half.JumpTo(place, 150, 0.6f);
        }
        Alongside(Game.Flight.Sag());
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Hop(190, 0.7f);
        Food[] loads = [.. new[] { Game.Guest.Left, Game.Guest.Right }.Select(arm => new Food(arm.Paw, Vegetables.VegetableMix, 0, 120, 130) { IsLoose = true })];
        var empty = halves.ToList();
        await Each(loads, left => Any(OneOf(left).DroppedOn(halves), OneOf(left).MeantBy(halves)).Saying(Voices.FillIt), Fling);
        Alongside(Fetch(0, -320, scale: 0.85f));
        await Task.WhenAll(Fold(halves[0], Game.Pipkin, hat: 240), Fold(halves[1], Game.Guest, hat: 130));
        await Next();
        await Game.AllLanded();
        Game.Stored.Set("next", 0);

        Food Half(int side) => new(this, Green(Mains.SamosaDough), 540 * side, -270, 400, order: 3)
            { Scale = new(1.1f, 0.8f), IsLoose = false, Looks = [Green(Mains.SamosaFold1), Green(Mains.SamosaFold2), Green(Mains.SamosaRaw)] };

        void Whirl(float part)
        {
            Game.Flight.Climb(ball.Part = part);
            ball.Scale = new(1 + 1.5f * part, 1 - 0.5f * part);
            ball.Turn = 9 * MathF.Sin(60 * part);
            pin.Scale = new(1, 0.8f + 0.2f * MathF.Cos(90 * part));
        }

        // The frog has it on his spoons, and they are catapults.
        async Task Fling(Food load)
        {
            var half = empty.MinBy(half => Vector2.Distance(half.Place, Scene.Loop.Pointer.Place))!;
            empty.Remove(half);
            Play(Effects.Twang);
            await load.JumpOnto(half, 0, 0, height: 250);
            load.Remove();
            await half.Become(Green(Mains.SamosaFilled), 0.1f);
        }
    }

    static Picture Green(Drawing look) => look.Recoloured(Palette.Cream, Palette.Pistachio);

    /// <summary>Folded once it is a bib, folded twice a beak, and then a hat.</summary>
    async Task Fold(Food half, Character friend, float hat)
    {
        (float Y, float Scale, float Turn)[] worn = [(-150, 0.6f, 0), (-80, 0.4f, 180), (hat, 0.6f, 0)];
        var near = new Around(half, 0, new(330, 560), order: 0);     // who taps on that friend means it, too
        await half.FoldedUp(Voices.FoldIt, tap =>
        {
            var (y, scale, turn) = worn[tap - 1];
            half.PutOn(friend);
            half.Order = 3;
            half.MoveTo(0, y, 0.2f, scale: scale);
            half.TurnTo(turn, 0.2f);
        });
        await Game.Fly(half, Mains.SamosaFried.Recoloured(Palette.Butter, Palette.Pistachio));
        near.Remove();
    }
}
