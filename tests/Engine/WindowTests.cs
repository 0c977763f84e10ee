namespace Pipkin.Tests;

public sealed class WindowTests
{
    [Theory]
    [InlineData(1280, 720, 1280, 0, 960, 540)]
    [InlineData(1280, 720, 640, 360, 0, 0)]
    [InlineData(960, 1000, 0, 230, -960, 540)]       // bars above and below
    [InlineData(2000, 540, 520, 540, -960, -540)]    // bars at the sides
    [InlineData(2000, 540, 0, 270, -2000, 0)]        // on a bar, outside the picture
    public void The_pointer_is_where_the_picture_shows_it(float width, float height, float x, float y, float expectedX, float expectedY) =>
        Assert.Equal(new(expectedX, expectedY), new PictureArea(new(width, height)).ToDesign(new(x, y)));

    [Fact]
    public void The_first_to_press_keeps_the_pointer()
    {
        const uint mouse = 1, finger = 2;
        var grasp = new Grasp();
        Assert.True(grasp.Move(mouse) && grasp.Press(finger));
        Assert.False(grasp.Press(mouse) || grasp.Move(mouse) || grasp.Release(mouse));
        Assert.True(grasp.Move(finger) && grasp.Release(finger) && grasp.Press(mouse));
        grasp.LetGo();
        Assert.False(grasp.Release(mouse));
    }
}
