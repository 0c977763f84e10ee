/*
 * Checks how window points become design points, how large a new window gets, and that one pointer
 * at a time is in charge. PictureArea and Grasp are called directly, without a loop or a scene.
 */
namespace Pipkin.Tests;

public sealed class WindowTests
{
    /// <summary>
    /// The design is 1920 by 1080 with its origin in the middle and y upwards. A window of 960 by
    /// 1000 shows it at half size, 540 high, which leaves bars of 230, so y 230 is design y 540.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, 1280, 0, 960, 540)]
    [InlineData(1280, 720, 640, 360, 0, 0)]
    [InlineData(960, 1000, 0, 230, -960, 540)]       // bars above and below
    [InlineData(2000, 540, 520, 540, -960, -540)]    // bars at the sides
    [InlineData(2000, 540, 0, 270, -2000, 0)]        // on a bar, outside the picture
    public void The_pointer_is_where_the_picture_shows_it(float width, float height, float x, float y, float expectedX, float expectedY) =>
        Assert.Equal(new(expectedX, expectedY), new PictureArea(new(width, height)).ToDesign(new(x, y)));

    /// <summary>
    /// A height of 684 allows 684 * 16 / 9 = 1216 in width; what would be smaller than 640 by 360
    /// is raised to that.
    /// </summary>
    [Theory]
    [InlineData(1920, 1044, 1, 1280, 720)]
    [InlineData(1366, 684, 1, 1216, 684)]            // a small screen
    [InlineData(3840, 2008, 2, 2560, 1440)]          // everything is shown twice as large
    [InlineData(600, 300, 1, 640, 360)]
    [InlineData(0, 0, 1, 640, 360)]                  // the system doesn't know
    public void A_new_window_is_as_large_as_the_screen_has_room_for(float width, float height, float scale, float expectedWidth, float expectedHeight) =>
        Assert.Equal(new(expectedWidth, expectedHeight), PictureArea.First(new(width, height), scale));

    [Fact]
    public void The_first_to_press_keeps_the_pointer()
    {
        const uint mouse = 1, finger = 2;
        // Moving claims nothing, pressing does, and the claim lasts until Release or LetGo.
        var grasp = new Grasp();
        Assert.True(grasp.Move(mouse) && grasp.Press(finger));
        Assert.False(grasp.Press(mouse) || grasp.Move(mouse) || grasp.Release(mouse));
        Assert.True(grasp.Move(finger) && grasp.Release(finger) && grasp.Press(mouse));
        grasp.LetGo();
        Assert.False(grasp.Release(mouse));
    }
}
