/*
 * Puts the game through mishaps: odd indices, overlapping animations, failing scripts, a finger
 * left on a slider, and cards that open in between. Small cases run a script in a Lab, whole
 * screens come from a Rehearsal, and both hand out a loop whose time passes only as the test lets
 * it. The outcome is read from the loop: which scene is on top, what is in Errors and what the
 * mixer played.
 */
using Pipkin.Art;
using Pipkin.Kit;
using Pipkin.Services;
using Pipkin.Sounds;
using SkiaSharp;
namespace Pipkin.Tests;

/// <summary>What nobody does on purpose.</summary>
public sealed class AccidentsTests
{
    [Fact]
    public void There_is_a_note_for_however_many_candles_burn()
    {
        var (loop, lab) = Lab.Open(static async lab => await lab.Button.Pressed());
        var heard = 0;
        loop.Mixer.Heard += _ => heard++;
        // From -1 to 39 makes 41 calls, and each has to sound, also those whose index lies outside
        // any list of notes.
        for (var candle = -1; candle < 40; candle++) lab.PlayNote(Effects.Chime, candle);
        Assert.Equal(41, heard);
    }

    [Fact]
    public void Who_quickly_chooses_another_bowl_gets_one_of_full_size()
    {
        var (loop, lab) = Lab.Open(static async lab =>
        {
            // Alongside starts the first PopUp without waiting for it, so the second begins 0.1 s
            // later, while the bowl may still be growing. A second PopUp that took the scale of
            // that moment as its goal would leave the bowl too small.
            Script.Alongside(lab.Bowl.PopUp());
            await Script.After(0.1f);
            await lab.Bowl.PopUp();
            await lab.Button.Pressed();
        });
        loop.Wait(1);
        Assert.Equal((Vector2.One, 0), (lab.Bowl.Scale, loop.Errors.Count));
    }

    [Fact]
    public void Whatever_fails_in_a_game_the_child_gets_back_to_the_others()
    {
        var loop = new Rehearsal("Turkey").Loop;
        loop.Fail(new InvalidDataException("a thing has failed"));
        loop.Wait(10);
        Assert.IsType<Selection>(loop.Top);
        // The loop wraps what a script throws, so the message is found in the inner exception.
        Assert.Equal("a thing has failed", Assert.Single(loop.Errors).InnerException?.Message);
    }

    [Fact]
    public void When_nothing_is_left_of_a_screen_the_main_menu_opens()
    {
        var loop = new Rehearsal("Selection").Loop;
        loop.GoTo(static () => new Faulty());
        loop.Wait(1);
        Assert.Equal("a script has failed", Assert.Single(loop.Errors).InnerException?.Message);
        Assert.IsType<MainMenu>(loop.Top);
    }

    [Fact]
    public void What_opens_over_a_new_screen_doesnt_keep_it_from_appearing()
    {
        var (loop, lab) = Lab.Open(static async lab => await lab.Button.Pressed());
        _ = new Image(lab, new Box("All"), width: 1920);
        using var shot = new Shot();
        loop.GoTo(static () => new Practice());
        // No time has passed since GoTo, so this is the corner before the change. The second
        // Practice is opened before the first has had any time to appear; white after a second
        // shows that the change went through all the same.
        Assert.Equal(SKColors.Orange, Corner());
        loop.Open(new Practice());
        loop.Wait(1);
        Assert.Equal(SKColors.White, Corner());

        SKColor Corner()
        {
            using var bitmap = SKBitmap.FromImage(shot.Take(loop, 96));
            return bitmap.GetPixel(2, 2);
        }
    }

    [Fact]
    public void Leaving_settings_with_a_finger_on_a_slider_keeps_its_volume()
    {
        var rehearsal = new Rehearsal("MainMenu");
        var loop = rehearsal.Loop;
        loop.Open(new SettingsPopup(rehearsal.App));
        loop.Wait(1);
        var place = loop.Top!.Find(Interface.SliderHandle.Name).Place;
        loop.Pointer.Press(place);
        // The new place is kept, as the moves after Back start from here.
        loop.Pointer.Move(place += new Vector2(-20, 0));
        var volume = loop.Mixer.EffectsVolume;
        loop.Back();
        // The finger is never released. Its x changes by one unit from frame to frame, so that
        // each move is a real one, and a slider still listening would change the volume.
        for (var i = 0; i < 20; i++)
        {
            loop.Pointer.Move(place + new Vector2(i % 2, 0));
            loop.Wait(1 / 60f);
        }
        Assert.Equal(volume, loop.Mixer.EffectsVolume);
        Assert.IsType<MainMenu>(loop.Top);
    }

    [Fact]
    public void A_card_between_two_stages_doesnt_keep_the_machine_child_from_the_second()
    {
        var rehearsal = new Rehearsal("Turkey");
        rehearsal.App.Backstage.Consent.Answer = ConsentAnswer.Given;
        rehearsal.SkipTo(2);
        // A card still lying on top would give its own name here instead of the game's.
        Assert.Equal(("TurkeyGame", 2), (rehearsal.Loop.Top!.Name, rehearsal.Loop.Top.StageNumber));
    }

    [Fact]
    public void A_card_in_the_middle_of_a_game_asks_before_it_leads_away_from_what_was_made()
    {
        var rehearsal = new Rehearsal("Turkey");
        rehearsal.App.Backstage.Consent.Answer = ConsentAnswer.Given;
        var loop = rehearsal.Loop;
        Assert.Null(new MachineChild(loop).PlayUntil(() => loop.Top?.Name == "HouseAd"));
        loop.Wait(1);
        loop.Tap(loop.Top!.Find("DishCard"));
        loop.Wait(1);
        // Scenes are listed from the bottom up: the tap on the card has opened a question over it,
        // and the game still lies beneath both.
        Assert.Equal(["TurkeyGame", "HouseAd", "ExitPopup"], loop.Scenes.Select(scene => scene.Name));
        loop.Tap(loop.Top!.Find(Interface.ButtonPlay.Name));
        loop.Wait(3);
        Assert.Equal("TurkeyGame", loop.Top!.Name);
    }

    sealed class Faulty : Scene
    {
        /// <summary>
        /// The lambda throws as soon as it is called and never returns a task, so the loop must
        /// catch failures of the call itself, too.
        /// </summary>
        protected override IEnumerable<Func<Task>> Stages => [static () => throw new InvalidDataException("a script has failed")];
    }
}
