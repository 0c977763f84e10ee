namespace Pipkin.Kit;

/// <summary>One look after the other can be tried on, the last two of them behind presents. The game goes on with what is worn then.</summary>
public abstract class LookChoice : Panel
{
    readonly Tray looks;
    readonly string key;

    /// <param name="key">Under which the stored values know what is worn.</param>
    protected LookChoice(Game game, Picture[] looks, string key) : base(game)
    {
        this.key = key;
        this.looks = new(this, looks, size: 170);
        foreach (var choice in this.looks.Choices.TakeLast(2)) choice.Lock();
    }

    /// <summary>What is seen to change.</summary>
    protected abstract Image Wearer { get; }
    /// <summary>Whether the finished dish is seen here.</summary>
    protected virtual bool HasCamera => false;

    protected override async Task Steps()
    {
        await looks.Open();
        var isChosen = false;
        await using (Allow(OneOf(looks.Choices).Pressed().Saying(Voices.ChooseOne), Try))
        {
            await Until(() => isChosen);
            await Next(HasCamera);
        }

        async Task Try(TrayChoice choice)
        {
            if (!await choice.Unlock(Game.App)) return;
            Game.Stored.Set(key, choice.Index);
            Wear(choice);
            isChosen = true;
            Game.Play(Effects.DropPlate);
            Cheer(Wearer);
            await Wearer.Hop();
        }
    }

    protected abstract void Wear(TrayChoice choice);
}
