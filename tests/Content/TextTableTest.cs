/*
 * Checks how TextTable reads columns, ranges and remarks, and that a faulty text ends in an
 * InvalidDataException that says what is wrong.
 */
using Workshop;

namespace Tests.ContentTool;

public sealed class TextTableTest
{
    [Test]
    public void RangesOfARowRiseTogether()
    {
        var table = TextTable.Read("""
            Id   Category  Stage   # remark
            1-3  Reading   11-13
            4    Bongo     1
            """);

        Assert.That(table.Columns, Is.EqualTo(new[] { "Id", "Category", "Stage" }));
        // 1-3 beside 11-13 gives three rows, (1, 11), (2, 12) and (3, 13); the plain word is
        // repeated in each.
        Assert.That(table.Rows, Is.EqualTo(new object[][] { [1, "Reading", 11], [2, "Reading", 12], [3, "Reading", 13], [4, "Bongo", 1] }));
    }

    [TestCase("A B\n1", "line 2")]
    [TestCase("A B\n1-3 1-2", "line 2")]
    [TestCase("A\n3-1", "backwards")]
    [TestCase("# nothing", "columns")]
    public void AMistakeIsNamed(string text, string told) =>
        Assert.That(() => TextTable.Read(text), Throws.TypeOf<InvalidDataException>().With.Message.Contains(told));
}
