using System.Globalization;
using Engine;

namespace Preview;

/// <summary>
/// Finds live nodes by a name, by a path of names of which some may be left out ("gate/yes"), or by what they say.
/// Of several, the one drawn last is meant; "name#2" is the second in the order of the tree.
/// </summary>
public static class NodeNames
{
    public static Node Find(string name)
    {
        var found = FindAll(name);
        if (found.Count > 0)
            return found[^1];
        var hidden = Collect(name, alsoInactive: true);
        if (hidden.Count > 0)
            throw new StepException($"{hidden[0].Path} is switched off");
        throw new StepException($"there is no node \"{name}\"; {Near(name, Scenes.FindAll<Node>().SelectMany(Names))}");
    }

    /// <summary>"staff@30,-12" is the place 30 units to the right of the staff's middle and 12 below.</summary>
    public static (Node Node, Vec2 Beside) FindPlace(string name)
    {
        var mark = name.LastIndexOf('@');
        if (mark < 0 || name[(mark + 1)..].Split(',') is not [var x, var y] || !Reads(x, out var right) || !Reads(y, out var up))
            return (Find(name), Vec2.Zero);
        return (Find(name[..mark]), (right, up));

        static bool Reads(string word, out float number) => float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out number);
    }

    public static List<Node> FindAll(string name)
    {
        var mark = name.LastIndexOf('#');
        if (mark < 0 || !int.TryParse(name[(mark + 1)..], out var number))
            return Collect(name, alsoInactive: false);
        var all = Collect(name[..mark], alsoInactive: false);
        return number >= 1 && number <= all.Count ? [all[number - 1]] : [];
    }

    /// <summary>"there are …" with the names most like the one that was asked for.</summary>
    public static string Near(string name, IEnumerable<string> names)
    {
        var last = name.Split('/')[^1].Split('#')[0];
        var near = names.Distinct().OrderBy(other => Distance(last.ToLowerInvariant(), other.ToLowerInvariant())).ThenBy(other => other).Take(8).ToArray();
        return near.Length == 0 ? "there are none at all" : $"there are {string.Join(", ", near)}";
    }

    private static List<Node> Collect(string name, bool alsoInactive)
    {
        var path = name.Split('/', StringSplitOptions.RemoveEmptyEntries);
        var all = Scenes.FindAll<Node>(alsoInactive);
        var named = all.Where(node => Fits(node, path)).ToList();
        return named.Count > 0 ? named : all.Where(node => NodeTree.OwnText(node) == name).ToList();
    }

    private static IEnumerable<string> Names(Node node) =>
        new[] { node.Name, NodeTree.OwnText(node) ?? "" }.Where(name => name.Length is > 0 and < 30);

    private static bool Fits(Node node, string[] path)
    {
        var left = path.Length - 1;
        if (left < 0 || !Is(node, path[left]))
            return false;
        for (var above = node.Parent; above != null && left > 0; above = above.Parent)
        {
            if (Is(above, path[left - 1]))
                left--;
        }

        return left == 0;
    }

    private static bool Is(Node node, string name) =>
        string.Equals(node.Name.Length > 0 ? node.Name : node.GetType().Name, name, StringComparison.OrdinalIgnoreCase);

    /// <summary>How many letters must change to make one word of the other; a part of a name is near it.</summary>
    private static int Distance(string a, string b)
    {
        if (a.Length > 1 && (b.Contains(a) || a.Contains(b)))
            return 1;
        var row = Enumerable.Range(0, b.Length + 1).ToArray();
        for (var i = 1; i <= a.Length; i++)
        {
            var corner = row[0];
            row[0] = i;
            for (var j = 1; j <= b.Length; j++)
                (corner, row[j]) = (row[j], Math.Min(Math.Min(row[j], row[j - 1]) + 1, corner + (a[i - 1] == b[j - 1] ? 0 : 1)));
        }

        return row[^1];
    }
}
