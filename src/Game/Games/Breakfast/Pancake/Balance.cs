namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>What somebody carries on his head sways, and he with it.</summary>
sealed class Balance(Panel panel, Character bearer, Item load) : Thing(panel)
{
    protected override void Advance(float seconds)
    {
        if (!IsShown) return;
        bearer.Turn = 2.5f * MathF.Sin(1.6f * Scene.Clock.Now);
        load.Turn = -bearer.Turn;
    }
}
