namespace Pipkin.Games.PizzaPasta.Spaghetti;

/// <summary>A sheep who is stroked falls asleep, counts sheep, and treads whatever is soft until it is flat. What is combed then is spaghetti.</summary>
sealed class Rolling(SpaghettiGame game) : Panel<SpaghettiGame>(game)
{
    /// <summary>Near enough to see her sleep.</summary>
    protected internal override View View { get; } = new(50, new(1.15f, 1.5f), 1.12f);

    protected override async Task Steps()
    {
        var (treads, asked, trodden) = (0, 0f, 0f);      // asked: a tap asks for much at once
        var board = new Item(this, Vessels.CuttingBoard, 20, -225, 800) { Scale = new(1.4f) };
        var dough = new Food(board, Pictures.Dough, 0, 0, 780) { Looks = [Pictures.DoughRolled1, Pictures.DoughRolled2, Pictures.DoughSheet], HasShadow = false };
        var comb = new Item(board, Pictures.Comb, 500, 120, 165, order: 5);
        ComeLater(board, comb);
        Stand(pipkin: -560, guest: 60);
        await board.Enter();
        var sleeping = new Noise(Game.Guest, Loops.Roll);
        Tread(0);                                    // that is where her paws belong
        Alongside(TreadOn());
        await OneOf<Thing>([board, Game.Guest]).HeldFor(2.2f, filling: part => asked = part, doing: isHeld => sleeping.IsOn = isHeld, round: new(70, 20)).Saying(Voices.RollIt);
        await Until(() => trodden >= 1);
        Game.Guest.LayDownPaws();
        Stand(pipkin: -560, guest: 560);             // the comb passes where she was
        await comb.Enter();                          // who has tapped her awake sees what became of it
        dough.Looks = [Pictures.DoughSheetCut1, Pictures.DoughSheetCut2, Pictures.DoughSheetCut3, Pictures.DoughSheetCut4, Pictures.DoughSheetCut5];
        for (var stroke = 1; stroke <= dough.Looks.Length; stroke++) await Comb(stroke);
        comb.Leave();
        await Next(dough);

        // Wool wants to be combed, from its far edge to the near one.
        async Task Comb(int stroke)
        {
            var x = dough.Width * (0.48f - 0.16f * stroke);
            Vector2 top = new(x, 210), end = new(x, 60);
            comb.MoveTo(top, 0.1f);
            Vector2[] line = [.. Enumerable.Range(0, 7).Select(i => Vector2.Lerp(top, end, i / 6f) - new Vector2(0, 100))];
            await board.Traced(board, line, part => comb.Position = Vector2.Lerp(top, end, part)).OrPressed(board).Saying(Voices.CutIt).Quietly(stroke > 1);
            comb.MoveTo(end, 0.1f);
            Play(Effects.Slice);
            dough.Part = stroke / (float)dough.Looks.Length;
            Alongside(Game.Whiskers.Sprout(dough.ToScene(x, 0)));
        }

        // Over the dough, as over a fence.
        async Task Leap()
        {
            const float far = 620;
            var lamb = new Image(this, Pictures.Sheep, -far, -190, 170, order: Layers.Controls - 1) { Scale = new(-1, 1), LetsPressesThrough = true };
            await lamb.JumpTo(new(far, -190), 330, 1).AndGone();
        }

        async Task TreadOn()
        {
            const float pace = 0.9f, step = 0.02f;   // pace: in a second, at most
            for (; trodden < 1; await After(step))
                if (trodden < asked) Tread(trodden = MathF.Min(asked, trodden + pace * step));
        }

        // One paw, and the other.
        void Tread(float part)
        {
            var sheep = Game.Guest;
            (dough.Part, dough.Scale) = (part, new(float.Lerp(1.7f, 1, part)));      // it is a huge lump at first
            sheep.Sleep();
            if (part * 14 < treads) return;
            Play(Effects.Squeak, speed: 0.8f + 0.05f * ++treads);
            dough.Squash(0.06f, 0.2f);
            if (treads % 3 == 1) Alongside(Leap());
            foreach (var arm in (Arm[])[sheep.Left, sheep.Right])
                Alongside(arm.Poke(dough.ToScene(arm.Side * (110 + 170 * part), arm.Side > 0 == treads % 2 > 0 ? 20 : 110), 0.13f));
        }
    }
}
