using System.Globalization;
using Engine;
using SkiaSharp;

namespace Corvane2018.StartMenu;

/// <summary>
/// What the title shows in one month: the ground behind the stage, and things of the season on it. The app brings twelve along,
/// under the English names of the months; a downloaded bundle may have others, with pictures of its own.
/// </summary>
public sealed class TitleArtwork : TableAsset
{
    public string Ground { get; init; } = "";

    public Piece[] Logos { get; init; } = [];

    public Piece[] Elements { get; init; } = [];

    /// <param name="find">Gives the pictures by the names that the table uses.</param>
    public Node Build(Func<string, Picture?> find)
    {
        Node[] logos = [.. Logos.Select(Make)];
        var elements = Elements.Select(piece => new Decoration.DecorationElement(Date(piece.From), Date(piece.To), Make(piece))).ToArray();
        return new Node("artwork")
        {
            Fill = Rim.None,
            Children = [new Image { Name = "ground", Picture = find(Ground), Fill = Rim.None }, .. elements.Select(element => element._go), .. logos],
            Behaviours = [new Decoration { _logos = logos, _elements = elements }],
        };

        Node Make(Piece piece) => new Node(Path.GetFileName(piece.Picture))
        {
            Children =
            [
                new Shadow { Size = (piece.Width * 0.8f, 18), At = (0, (-piece.Height / 2) + 7), Active = piece.Stands },
                new Image { Picture = find(piece.Picture), Size = (piece.Width, piece.Height) },
            ],
        }.Lies(piece.X, piece.Y, piece.Width, piece.Height);
    }

    private static Decoration.DecorationElement.Date Date(string text)
    {
        var day = DateOnly.ParseExact("2000-" + text, "yyyy-MM-dd", CultureInfo.InvariantCulture);
        return new(day.Month, day.Day);
    }

    /// <summary>A picture with its place, as a drawing of the whole screen gives it: from the upper left corner, y down.</summary>
    public sealed class Piece
    {
        public string Picture { get; init; } = "";

        public float X { get; init; }

        public float Y { get; init; }

        public float Width { get; init; } = 152;

        public float Height { get; init; } = 152;

        /// <summary>On the stage, where it throws a shadow.</summary>
        public bool Stands { get; init; } = true;

        /// <summary>The first and the last day on which it is seen, month and day: "12-26".</summary>
        public string From { get; init; } = "01-01";

        public string To { get; init; } = "12-31";
    }

    private sealed class Shadow : Node
    {
        protected override bool HasLook => true;

        protected override void OnDraw(SKCanvas canvas)
        {
            canvas.Scale(1, Size.Y / Size.X);
            Brush.Circle(canvas, Size.X / 2, Size.X / 2, Size.X / 2, Palette.Shadow);
        }
    }
}
