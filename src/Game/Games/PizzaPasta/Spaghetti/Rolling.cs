namespace Pipkin.Games.PizzaPasta.Spaghetti;

/// <summary>The dough creeps out to both ends of the board, and what is combed is spaghetti.</summary>
sealed class Rolling(SpaghettiGame game) : Panel<SpaghettiGame>(game)
{
    protected override async Task Steps()
    {
        var squeaks = 0;
        var board = new Item(this, Vessels.CuttingBoard, -60, -285, 800);
        var dough = new Food(board, Pictures.Dough, 0, 25, 780) { Looks = [Pictures.DoughRolled1, Pictures.DoughRolled2, Pictures.DoughSheet], HasShadow = false };
        var pin = new Tool(this, Craft.Rolling, 640, -200);
        var comb = new Item(board, Pictures.Comb, 500, 120, 165, order: 5);
        ComeLater(board, pin, comb);
        Stand(pipkin: -600);
        await Enter(board, pin);
        await pin.WorkOn(dough, each: Squeak);
        pin.Leave();
        Alongside(comb.Enter());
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
            await Any(board.Traced(board, line, part => comb.Position = Vector2.Lerp(top, end, part)), board.Pressed().TakesBack()).Saying(Voices.CutIt).Quietly(stroke > 1);
            comb.MoveTo(end, 0.1f);
            Play(Effects.Slice);
            dough.Part = stroke / (float)dough.Looks.Length;
            Alongside(Game.Whiskers.Sprout(dough.ToScene(x, 0)));
        }

        void Squeak()
        {
            if ((int)(dough.Part * 9) > squeaks) Play(Effects.Squeak, speed: 0.8f + 0.05f * ++squeaks);
        }
    }
}
