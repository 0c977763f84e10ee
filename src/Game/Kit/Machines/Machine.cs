namespace Pipkin.Kit;

/// <summary>Has a switch and a noise, and does its work on food for some seconds.</summary>
public abstract class Machine : Thing
{
    readonly Noise noise;
    ProgressBar? bar;

    protected Machine(Thing parent, float x, float y, Sound loop, int order) : base(parent, x, y, order) => noise = new(this, loop);

    /// <summary>What the child presses to turn it on and off.</summary>
    public Thing Switch { get; protected init; } = null!;
    public bool IsOn { get; private set; }
    /// <summary>Where the bar stands that shows how far it has come.</summary>
    protected virtual float BarHeight => 560;

    /// <summary>The child turns it on.</summary>
    public async Task TurnedOn(Sound? words = null)
    {
        await Switch.Pressed().Saying(words ?? Voices.TurnItOn);
        await TurnOn();
    }

    /// <summary>The child turns it off.</summary>
    public async Task TurnedOff()
    {
        await Switch.Pressed().Saying(Voices.TurnItOff);
        await TurnOff();
    }

    /// <summary>From now on the child may switch it as it likes.</summary>
    public Standing StaysInReach() => Allow(Switch.Pressed(), () => IsOn ? TurnOff() : TurnOn());

    public Task TurnOn() => Set(isOn: true);
    public Task TurnOff() => Set(isOn: false);

    /// <summary>Works on these until they have their last look.</summary>
    public async Task Work(float seconds, params Food[] foods)
    {
        foreach (var food in foods) Alongside(food.Become(seconds));
        Working(seconds);
        bar ??= new(this, 0, BarHeight);
        await using (CanBeHurried ? Allow(this.Pressed().Saying(Voices.PressIt), () => this.Push(Rattle)) : null) await bar.Run(seconds);
        Scene.Speaker.Play(Effects.OvenDing);
        foreach (var food in foods) (Scene as Game)?.Celebration.Burst(food.Place, 10);
    }

    Task Set(bool isOn)
    {
        IsOn = noise.IsOn = isOn;
        return Show(isOn);
    }

    /// <summary>Whether a push helps it along. Some have other answers to a touch.</summary>
    protected virtual bool CanBeHurried => true;

    /// <summary>What else happens when it is pushed.</summary>
    public Action Pushed { get; init; } = static () => { };

    /// <summary>What a push does to it.</summary>
    protected virtual async Task Rattle()
    {
        Pushed();
        Scene.Speaker.Play(Effects.Lever);
        Alongside(this.Squash(0.05f, 0.4f));
        await this.Shake(10, 0.5f);
    }

    /// <summary>What moves on it while it works.</summary>
    protected virtual void Working(float seconds) { }

    /// <summary>How it looks when it is on: knob, light, flames.</summary>
    protected abstract Task Show(bool isOn);
}
