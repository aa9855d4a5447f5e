using Engine;
using QuenteralMusicalScore;
using SkiaSharp;

namespace InGame.corvane2018.FirstLooking;

/// <summary>The head of a staff note: a node of its own, so that a game can let a finger drag it.</summary>
public sealed class NoteHead(MusicNoteType value, float gap) : Node("head")
{
    protected override bool HasLook => true;

    protected override void OnDraw(SKCanvas canvas) => Engraver.Head(canvas, value, Size.X / 2, Size.Y / 2, gap, Tint);
}
