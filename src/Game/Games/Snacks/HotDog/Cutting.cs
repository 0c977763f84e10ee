namespace Pipkin.Games.Snacks.HotDog;

/// <summary>The child chooses a sausage, and cuts it.</summary>
sealed class Cutting(HotDogGame game) : Panel<HotDogGame>(game)
{
    protected override async Task Steps()
    {
        var plate = new Item(this, Vessels.CuttingBoard, 0, -275, 800);
        var sausages = new Tray(this, Sausage.Kinds, HotDogGame.Napkins(Sausage.Kinds.Count)) { Goal = plate };
        var knife = new Tool(this, Game.Blade, 390, -250);
        ComeLater(plate, knife);
        Stand(pipkin: -660);
        Alongside(Game.Guest.Enter());
        await plate.Enter();
        Game.Sausage.PutOn(plate, 0, 30);
        await using (await sausages.TryOn(Try, Voices.Sausage)) await Next();
        await plate.SlideTo(x: -200);
        await knife.Enter();
        await Game.Sausage.CutWith(knife);
        await knife.GoHome();
        Cheer(Game.Sausage);
        knife.Leave();
        await Next();
    }

    Task Try(TrayChoice sausage)
    {
        Alongside(Game.Squeak(voice: 0.8f + 0.15f * sausage.Index));
        return Game.Sausage.Become(sausage.Index);
    }
}
