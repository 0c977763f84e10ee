namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>
/// Who turns the cog gets another machine. A sack on a rope drives it: pulled down onto the millstone, it goes up again while the batter is mixed,
/// and the dog leans on all this until his ears turn like sails.
/// </summary>
sealed class Whirling(PancakeMakerGame game, Vessel bowl, Content[] looks) : Panel<PancakeMakerGame>(game)
{
    const float Size = 0.75f;                        // of the bowl, from now on
    static readonly Vector2 beside = new(-545, -290);
    static readonly Equipment<Palette> mixers = new("PanCake", "Mixer", Palette.Red, Palette.Teal, Palette.Plum) { ComesByItself = true };
    static readonly Vector2 shaft = new(-330, 345);

    protected override async Task Steps()
    {
        bowl.PutOn(this, beside.X, beside.Y);
        (bowl.IsVisible, bowl.Scale) = (false, new(Size));
        Stand(pipkin: -640);
        var mixer = new StandMixer(this, 75, 37) { Scale = new(1.15f), Filling = Game.Ears.Whirl, IsVisible = false };
        var cog = new Wheel(this, Pictures.CogTab, shaft.X, shaft.Y, 270);
        var sign = new Image(this, StandMixer.Look(Palette.Red), shaft.X, shaft.Y, 120, order: 3) { LetsPressesThrough = true };
        var millstone = new Item(this, Pictures.Millstone, shaft.X, -300, 250) { IsLoose = false };
        var sack = new Item(this, Pictures.Sack, shaft.X, 60, 165, order: 4) { HasShadow = false };
        var rope = new Rope(this, Palette.Crust) { Top = shaft.Y, Glide = 0 };
        ComeLater(millstone, sack, rope);
        Stand(guest: 690);
        await bowl.Enter();
        await using (await mixers.TryOn(mixer, cog.Turned(way: 250), colour =>
        {
            if (mixer.IsVisible) Alongside(Game.Ears.Twirl());
            cog.Push();
            (mixer.Colour, sign.Picture) = (colour, StandMixer.Look(colour));
        })) await bowl.DroppedOn(mixer).Saying(Voices.PutItIn);
        await mixer.Hold(bowl, looks);
        Stand(guest: 625);
        Game.Guest.TurnTo(9);
        rope.IsVisible = true;
        rope.Hold(sack);
        Alongside(millstone.PopUp());
        await sack.DropIn();
        await sack.DroppedOn(millstone).OrPressed(cog, mixer, mixer.Switch).Saying(Voices.PullIt);
        Alongside(mixer.TurnOn());
        Alongside(Unwind());
        await mixer.Work();
        Alongside(mixer.TurnOff());
        Game.Guest.TurnTo(0);
        Stand(guest: 690);
        Alongside(mixer.GivesBack(beside.X, beside.Y, Size));
        await Game.Ears.LookOut();
        Leave(mixer, millstone);
        await Next(bowl);

        // Thump! And slowly up again, as in a clock. The dog sings with it: aaaah!
        async Task Unwind()
        {
            Game.Mill.IsBusy = true;
            await sack.MoveTo(shaft.X, millstone.Position.Y + 90, 0.2f, ease: Ease.In);
            Play(Effects.DropSoft);
            millstone.Squash();
            cog.TurnTo(cog.Turn - 720, Machine.Seconds, ease: Ease.Linear);
            sack.MoveTo(shaft.X, 60, Machine.Seconds);
            while (mixer.IsOn)
            {
                Play(Effects.La);
                await Game.Guest.Shake(9, 0.5f);
            }
            Game.Mill.IsBusy = false;
        }
    }
}
