using Engine;

namespace Corvane2018.StartMenu;

/// <summary>Sits on a month's artwork and shows what belongs to the season only in its days.</summary>
public sealed class Decoration : Behaviour
{
    /// <summary>Parts of the artwork that show a logo; with one of them, the title needs none of its own.</summary>
    public IReadOnlyList<Node> _logos { get; init; } = [];

    public IReadOnlyList<DecorationElement> _elements { get; init; } = [];

    public bool IsLogoActive => _logos.Any(logo => logo.IsLive);

    protected override void OnCreate()
    {
        foreach (var element in _elements)
            element._go.Active = element.IsInSeason(DateTime.Now);
    }

    /// <param name="_from">The first day, which counts in full.</param>
    /// <param name="_to">The last one, which does too. It may lie in the next year.</param>
    public sealed record DecorationElement(DecorationElement.Date _from, DecorationElement.Date _to, Node _go)
    {
        public bool IsInSeason(System.DateTime day)
        {
            var (first, last, now) = (_from.Number, _to.Number, new Date(day.Month, day.Day).Number);
            return first <= last ? now >= first && now <= last : now >= first || now <= last;
        }

        public readonly record struct Date(int Month, int Day)
        {
            internal int Number => (Month * 100) + Day;
        }
    }
}
