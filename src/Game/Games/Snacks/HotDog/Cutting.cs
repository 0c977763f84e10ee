namespace Pipkin.Games.Snacks.HotDog;

/// <summary>The child chooses a sausage, and cuts it.</summary>
sealed class Cutting : Panel<HotDogGame>
{
    readonly Item Plate;
    readonly Tray Sausages;
    readonly Tool Knife;

    public Cutting(HotDogGame game) : base(game)
    {
        Plate = new(this, Vessels.CuttingBoard, 0, -275, 800);
        Sausages = new(this, Sausage.Kinds, HotDogGame.Napkins(Sausage.Kinds.Count)) { Goal = Plate };
        Knife = new(this, Craft.Cutting, 390, -250);
        ComeLater(Plate, Knife);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -660);
        Alongside(Game.Guest.Enter());
        await Plate.Enter();
        Game.Sausage.PutOn(Plate, 0, 30);
        await using (await Sausages.TryOn(sausage => Game.Sausage.Become(sausage.Index), Voices.Sausage)) await Next();
        await Plate.SlideTo(x: -200);
        await Knife.Enter();
        await Knife.DroppedOn(Game.Sausage).Saying(Voices.CutIt);
        await Game.Sausage.CutWith(Knife);
        await Knife.GoHome();
        Cheer(Game.Sausage);
        Alongside(Knife.Leave());
        await Next();
    }
}
