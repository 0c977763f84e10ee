using Pipkin.Art;
using Pipkin.Services;
namespace Pipkin.Tests;

/// <summary>What nobody does on purpose.</summary>
public sealed class AccidentsTests
{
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
    public void Leaving_settings_with_a_finger_on_a_slider_keeps_its_volume()
    {
        var rehearsal = new Rehearsal("MainMenu");
        var loop = rehearsal.Loop;
        loop.Open(new SettingsPopup(rehearsal.App));
        loop.Wait(1);
        var place = loop.Top!.Find(Interface.SliderHandle.Name).Place;
        loop.Pointer.Press(place);
        loop.Pointer.Move(place += new Vector2(-20, 0));
        var volume = loop.Mixer.EffectsVolume;
        loop.Back();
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
        Assert.Equal(("TurkeyGame", 2), (rehearsal.Loop.Top!.Name, rehearsal.Loop.Top.StageNumber));
    }

    sealed class Faulty : Scene
    {
        protected override IEnumerable<Func<Task>> Stages => [static () => throw new InvalidDataException("a script has failed")];
    }
}
