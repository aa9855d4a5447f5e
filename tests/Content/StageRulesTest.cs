/*
 * Holds the app's stage tables against StageRules: as they are they must show no fault, and with
 * one text replaced the changed table must be named. The change is made in memory, through the
 * callback of StageTables.Read, before the text is parsed; no file is written.
 */
using Workshop;

namespace Tests.ContentTool;

public sealed class StageRulesTest
{
    [Test]
    public void TheTablesOfTheAppKeepThem() => Assert.That(new StageRules(StageTables.Read()).Faults(), Is.Empty);

    /// <summary>The app's own tables with one thing wrong.</summary>
    [TestCase("Reading", "1      1-4 ", "1      1-3 ")]
    [TestCase("Reading", "1      1-4    90                 180 ", "1      1-4    90                 80  ")]
    [TestCase("Reading", "2                   0                   0", "0                   0                   0")]
    [TestCase("FirstLooking", "1      15-21  100 ", "1      15-21  125 ")]
    [TestCase("FirstLooking", "2      5-24   100                200", "2      5-24   100                124")]
    [TestCase("Bongo", "3                   2                   1", "9999                2                   1")]
    [TestCase("ScaleMaker", "1-4 ", "1-5 ")]
    [TestCase("ScaleSinger", "1                   0 ", "9999                0 ")]
    [TestCase("Listening", "1      0      PlaceNote        0", "1      0      PlayingPiano     0")]
    [TestCase("Listening", "1      3-7 ", "1      2-6 ")]
    [TestCase("Listening", "PlayingPiano     21-24", "PlaceNote        22-25")]
    [TestCase("Collection", "1      40     FitChords        6", "1      40     FitChords        5")]
    [TestCase("Collection", "1      3      ChordMaker       1", "1      3      ChordMaker       7")]
    public void WhatWouldStopAChildIsNamed(string table, string right, string wrong)
    {
        // The callback sees each table in turn and alters only the one under test. In the first
        // case "1-4" becomes "1-3", so that row no longer covers 4.
        var tables = StageTables.Read((name, text) =>
        {
            if (name != table)
                return text;
            // The spaces count too: when a table's columns are realigned this fails, rather than
            // leaving the table unchanged.
            Assert.That(text, Does.Contain(right));
            return text.Replace(right, wrong);
        });

        // Other faults may come along, as a change in one table can upset its fit with another.
        Assert.That(new StageRules(tables).Faults(), Has.Some.Matches<(string Table, string Fault)>(found => found.Table == table));
    }
}
