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
        var comb = new Tool(this, Game.Blade, 720, -220);
        ComeLater(board, pin, comb);
        Stand(pipkin: -600);
        await Enter(board, pin);
        await pin.WorkOn(dough, each: Squeak);
        pin.Leave();
        await comb.Enter();
        dough.Looks = [Pictures.DoughSheetCut1, Pictures.DoughSheetCut2, Pictures.DoughSheetCut3, Pictures.DoughSheetCut4, Pictures.DoughSheetCut5];
        await comb.WorkOn(dough, cuts: [0.82f, 0.66f, 0.5f, 0.34f, 0.18f], each: Spring);
        comb.Leave();
        Cheer(dough);
        await Next();

        void Spring() => Alongside(Game.Whiskers.Sprout(dough.ToScene((0.4f - 0.8f * dough.Part) * dough.Width, 0)));

        void Squeak()
        {
            if ((int)(dough.Part * 9) > squeaks) Play(Effects.Squeak, speed: 0.8f + 0.05f * ++squeaks);
        }
    }
}
