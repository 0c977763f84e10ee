namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>A machine mixes the batter, and the panda leans on it until his eyes slip.</summary>
sealed class Whirling(PancakeMakerGame game, Vessel bowl, Content[] looks) : Panel<PancakeMakerGame>(game)
{
    const float Size = 0.75f;                        // of the bowl, from now on
    static readonly Vector2 beside = new(-620, -290);
    static readonly Equipment<Palette> mixers = new("PanCake", "Mixer", StandMixer.Look, Palette.Red, Palette.Teal, Palette.Plum);
    static readonly TrayLook cogs = TrayLook.Held(Pictures.CogTab, 165, 3, y: 0, size: 100, open: new(-372, 410)) with { Noise = Effects.Lever };

    protected override async Task Steps()
    {
        bowl.IsVisible = false;
        bowl.PutOn(this, beside.X, beside.Y);
        bowl.Scale = new(Size);
        Stand(pipkin: -640);
        var mixer = new StandMixer(this, 130, 37) { Scale = new(1.15f), Filling = part => Game.Patches.Slipped = part, IsVisible = false };
        Stand(guest: 690);
        await bowl.Enter();
        await using (await mixers.TryOn(mixer, cogs, colour =>
        {
            if (mixer.IsVisible) Alongside(Game.Patches.Flip(upwards: 0));
            mixer.Colour = colour;
        })) await mixer.Takes(bowl, looks);
        Stand(guest: 625);
        Game.Guest.TurnTo(9);
        await mixer.TurnedOn();
        Game.Mill.IsBusy = true;
        Alongside(Sing(mixer));
        await mixer.Work();
        Alongside(mixer.TurnOff());
        Game.Mill.IsBusy = false;
        Game.Guest.TurnTo(0);
        Stand(guest: 690);
        Alongside(mixer.GivesBack(beside.X, beside.Y, Size));
        await Game.Patches.PushUp();
        mixer.Leave();
        await Next(bowl);
    }

    // Aaaah!
    async Task Sing(StandMixer mixer)
    {
        while (mixer.IsOn)
        {
            Play(Effects.La);
            await Game.Guest.Shake(9, 0.5f);
        }
    }
}
