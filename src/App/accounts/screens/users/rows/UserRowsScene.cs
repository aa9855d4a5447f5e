using Engine;

/// <summary>The earlier choice of a child: a row for each of six places.</summary>
public sealed class UserRowsScene : Scene
{
    protected override void Build()
    {
        var rows = Enumerable.Range(0, UserSelectPresenter.MAX_USER).Select(i => new UserRow(i + 1).Lies(76 + (i % 2 * 576), 204 + (i / 2 * 156), 552, 132)).ToArray();
        Canvas.Add(
            new Lobby(LocalizationText.Get("11110"), 540),
            new Node("rows") { Fill = Rim.None, Children = [.. rows] });
        Canvas.Add(new UserSelectPresenter { UserButtons = [.. rows.Select(row => row.User)] });
    }
}
