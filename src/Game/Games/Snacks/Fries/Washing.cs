namespace Pipkin.Games.Snacks.Fries;

/// <summary>Three potatoes are scrubbed, and where their mud flies somebody is waiting for it.</summary>
sealed class Washing : Panel<FriesGame>
{
    readonly Sink Sink;
    readonly PotatoPlate Plate, CleanPlate;
    readonly Tool Brush;
    int flown;

    public Washing(FriesGame game) : base(game)
    {
        Sink = new(this, -70, -130);
        Plate = new(this, Vessels.PlateWhite, -690, Vegetables.PotatoDirty, Vegetables.Potato);
        CleanPlate = new(this, Vessels.PlateBlue, 690);
        Brush = new(this, Craft.Scrubbing, 400, -220);
        ComeLater(Plate, CleanPlate, Brush);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -540, guest: 640);
        await Plate.Enter();
        Alongside(Game.Guest.Wave());
        await Sink.FilledUp();
        for (var dirty = Plate.Potatoes.ToList(); dirty.Count > 0;)
        {
            flown = 0;
            Stand(guest: Game.Guest.Rest.X - 70);       // closer to the mud
            var potato = await Sink.Washes(dirty, Brush, Spatter);
            dirty.Remove(potato);
            Cheer(potato);
            if (dirty.Count == 0)
            {
                await potato.JumpTo(potato.Position, 260, 0.7f);      // for joy
                Alongside(Drench());
            }
            await CleanPlate.Enter();
            await potato.DroppedOn(CleanPlate).Saying(Voices.OnThePlate).Quietly(dirty.Count < Plate.Potatoes.Count - 1);
            await CleanPlate.Lay(potato);
        }
        await Next();
    }

    /// <summary>Three lumps fly off each potato.</summary>
    void Spatter(Food potato)
    {
        if (potato.Part * 3.5f < flown + 1) return;
        flown++;
        Alongside(Game.PigletsMud.Hit(potato.Place));
    }

    /// <summary>The splash of the last one washes the piglet pink again. He can think of one thing only.</summary>
    async Task Drench()
    {
        Sink.Splash(40);
        var wave = new Image(this, Pantry.WaterSplash, 120, 60, 200, order: 6) { LetsPressesThrough = true };
        Alongside(wave.ScaleTo(2, 0.4f));
        await wave.JumpTo(Game.Guest.Position, 140, 0.4f);
        Game.Play(Effects.Splash);
        Alongside(wave.ScaleTo(new Vector2(2.6f, 0), 0.35f, ease: Ease.In));
        await Game.PigletsMud.WashOff();
        Game.Guest.ShakeHead();
        var thought = new Image(this, Interface.ThoughtBubble, 740, 350, 290, order: 6) { IsVisible = false };
        _ = new Image(thought, Pictures.MudSplat, 0, 20, 130) { LetsPressesThrough = true };
        await thought.PopUp();
    }
}
