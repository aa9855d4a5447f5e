using Engine;

namespace InGame.corvane2018;

/// <summary>A hand that lies over five white keys, with its fingers numbered. It takes no touches.</summary>
public sealed class Hand : Node
{
    /// <summary>The width of the keys for which the picture is drawn.</summary>
    private const float KeyWidth = 104;

    /// <summary>Where the numbers of a right hand stand, from the picture's upper left corner.</summary>
    private static readonly Vec2[] Fingers = [(52, 92), (156, 60), (260, 46), (364, 56), (468, 84)];

    private readonly Image _picture = new("hand/right") { Size = (5 * KeyWidth, 300) };
    private readonly List<Label> _numbers = [];

    public Hand(float keyWidth = KeyWidth)
    {
        Name = "hand";
        Size = _picture.Size;
        Scale = (keyWidth / KeyWidth, keyWidth / KeyWidth);
        Add(_picture);
        for (var finger = 1; finger <= Fingers.Length; finger++)
        {
            var number = new Label { Text = finger.ToString(), Style = Look.Small with { Weight = TextWeight.Black }, Anchor = (0, 1) };
            _numbers.Add(number);
            Add(number);
        }

        IsLeft = false;
    }

    /// <summary>A left hand is a right one seen in a mirror: its thumb lies on the highest key.</summary>
    public bool IsLeft
    {
        set
        {
            _picture.Picture = Resources.Load<Picture>(value ? "hand/left" : "hand/right");
            for (var i = 0; i < Fingers.Length; i++)
                _numbers[i].At = (value ? Size.X - Fingers[i].X : Fingers[i].X, -Fingers[i].Y);
        }
    }
}
