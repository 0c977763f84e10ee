namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>Three paper lanterns hang over a drum as wide as the table, with flour, water and salt in them. All of it is beaten, and at each beat the dough leaps higher.</summary>
sealed class Kneading(NoodlesGame game) : Panel<NoodlesGame>(game)
{
    const int Beats = 5;
    static readonly Ware skin = new(Pictures.DrumBack, Pictures.DrumFront, Pictures.DrumFill) { Surface = (0, 0.046f, 0.5f), Floor = 0, Bottom = 0 };

    /// <summary>Not quite from so high: friends are large, and all of the drum is seen.</summary>
    protected internal override View View { get; } = new(60, new(1.08f, 1.45f), 1.02f);

    protected override async Task Steps()
    {
        var drum = new Vessel(this, skin, 0, -225, 1260);
        Lantern[] lanterns = [.. Filling.All.Select((filling, i) => new Lantern(this, drum, filling, 245 * (i - 1)))];
        var sky = new Sky(this);
        Content[] looks = [drum.Fill(Palette.Cream), drum.Fill(Palette.Vanilla)];
        var dough = new Image(drum.Inside, Mains.DoughBall, drum.Middle.X, drum.Middle.Y + 80, 700, order: Layers.Surface) { Scale = new(0.8f), LetsPressesThrough = true };
        var sticks = new Item(this, Vessels.Chopsticks, 800, -60, 150, order: 8) { Lies = Item.Lying };
        ComeLater([.. lanterns, dough, sticks]);
        Stand(pipkin: -560, guest: 590);
        Alongside(Game.Guest.Enter());
        await InARow(lanterns, 0.1f, static lantern => Alongside(lantern.ComeDown()));
        Alongside(sticks.Enter());
        await Each(lanterns, left => OneOf(left, goodMove: left[0]).Pressed().Saying(left[0].Words).Quietly(left.Count < lanterns.Length),
            lantern => lantern.Burst(Game.Guest, lanterns.Where(other => other != lantern)));
        await Any(sticks.DroppedOn(drum), OneOf<Thing>([sticks]).MeantBy(drum)).Saying(Voices.MixIt);
        sticks.PutOn(drum);
        sticks.IsLoose = false;
        sticks.TurnTo(20, 0.15f);
        for (var beat = 1; beat <= Beats; beat++)
        {
            if (beat > 1) await OneOf<Thing>([drum, sticks]).Played().Saying(Voices.MixIt).Quietly();
            Beat(beat);
        }
        await dough.Done();
        sticks.PutOn(this);
        sticks.Leave();
        await Next(drum);

        // Louder each time, for those who look on, too.
        void Beat(int beat)
        {
            Play(Effects.Drum, speed: 0.8f + 0.1f * beat);
            sticks.MoveTo(170, 190, beat == 1 ? 0.12f : 0.06f);
            sticks.Hop(90, 0.3f);
            drum.Squash(0.06f + 0.03f * beat, 0.4f);
            drum.Mix(beat / (float)Beats, looks, sticks);
            dough.IsVisible = true;
            dough.ScaleTo(0.8f + 0.12f * beat, 0.2f);
            dough.TurnTo(360, 0.7f, ease: Ease.Linear);
            dough.Hop(130 + 90 * beat, 0.7f);
            foreach (var friend in (ReadOnlySpan<Character>)[Game.Pipkin, Game.Guest]) friend.Hop(14 * beat, 0.3f);
            Alongside(sky.Rocket(beat));
        }
    }
}
