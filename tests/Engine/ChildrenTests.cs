namespace Pipkin.Tests;

public sealed class ChildrenTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(60)]
    public void The_practice_game_is_finished_also_after_a_restless_child(int fidgets)
    {
        for (var seed = 0; seed < 200; seed++)
        {
            var loop = new Loop(Mixer.Silent);
            loop.Open(new Practice());
            var (machine, restless) = (new MachineChild(loop, seed), new RestlessChild(loop, seed));
            for (var i = 0; i < fidgets && loop.Top is not null; i++)
            {
                restless.Fidget();
                if (i % 3 == 0) machine.Step();
            }
            Assert.Null(machine.PlayUntil(() => loop.Top is null));
            Assert.Equal((0, null), (loop.Waiting, loop.Pointer.Held));
        }
    }
}
