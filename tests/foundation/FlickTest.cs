/*
 * Drives one pointer through a press, two moves and a release over a button, and compares the
 * directions its FlickGesture reports with the expected names. Length and duration decide the
 * result: a travel of 100 counts and 99 does not.
 */
using Engine;
using Tests.Engine;

namespace Tests.Foundation;

public sealed class FlickTest : GameTest
{
    [TestCase(-150, 0, 0.4, "left")]
    [TestCase(100, 0, 0.4, "right")]
    [TestCase(99, 0, 0.4, "")]
    [TestCase(-150, 0, 1.1, "")]
    [TestCase(-120, -130, 0.4, "left down")]
    public void ADragIsAFlick_WhenItIsLongAndQuick(float x, float y, double seconds, string expected)
    {
        var heard = new List<string>();
        Stage.Canvas.Add(new Button
        {
            Size = (300, 300),
            Behaviours =
            [
                new FlickGesture
                {
                    OnFlickLeft = { () => heard.Add("left") },
                    OnFlickRight = { () => heard.Add("right") },
                    OnFlickUp = { () => heard.Add("up") },
                    OnFlickDown = { () => heard.Add("down") },
                },
            ],
        });
        Game.Pointers.Press(1, (0, 0), 0);
        Game.Pointers.Move(1, (x / 5, y / 5), 0);
        // The game runs as long as the time stamps say: 0.4 seconds are 24 frames, 1.1 are 66.
        Frames((int)(seconds * 60));
        Game.Pointers.Move(1, (x, y), seconds);
        Game.Pointers.Release(1, (x, y), seconds);
        Assert.That(string.Join(" ", heard), Is.EqualTo(expected));
    }
}
