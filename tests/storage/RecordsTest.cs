/*
 * Covers the naming and JSON rules of the API records, and how a record decides between being
 * created and being updated. The names matter because resource paths and keys are derived from
 * them or declared beside them.
 */
using Tavik.API;
using Tavik.API.APIClient;
using Tavik.API.APIClient.Extensions;
using Tavik.API.Master;

namespace Tests.Storage;

public sealed class RecordsTest
{
    /// <summary>
    /// An underscore goes only between a small letter and a capital: "aBC" becomes "a_bc", while
    /// the neighbouring capitals in "ABc" stay together.
    /// </summary>
    [TestCase("SchoolGroup", "school_group")]
    [TestCase("Informations", "informations")]
    [TestCase("ABc", "abc")]
    [TestCase("aBC", "a_bc")]
    public void ClassNamesBecomeResourceNames(string name, string resource) => Assert.That(name.ToSnake(), Is.EqualTo(resource));

    [Test]
    public void TablesAreNamedInThePlural() => Assert.That(
        new[] { User.TableName, Enquete.TableName, Company.TableName, School.TableName, SchoolGroup.TableName, Teacher.TableName },
        Is.EqualTo(new[] { "users", "enquetes", "companies", "schools", "school_groups", "teachers" }));

    [Test]
    public void OnlyNamedMembersTravelAndNoNulls()
    {
        // The missing ID is left out, but defaults such as slot 0 are sent, and Japanese text is
        // not escaped.
        Assert.That(Json.Serialize(new User { NickName = "ミア" }, indented: false), Is.EqualTo("""{"nickname":"ミア","avatar":"00","slot_no":0}"""));
        Assert.That(Json.Serialize(new ProgressPatchCompleteRequest(), indented: false), Is.EqualTo("""{"patched_ids":[]}"""));
        // Summary is filled from the key "summay", spelled just so; "summary" and the unnamed Path
        // are ignored.
        Assert.That(Json.Deserialize<Opera>("""{"summay":"yes","summary":"no","Path":"/x"}""")!.Summary, Is.EqualTo("yes"));
    }

    [Test]
    public async Task AChildIsCreatedUnderOneCodeUntilTheServerHasIt()
    {
        var status = 500;
        using var server = new ScriptedServer(_ => (status, "{}"));
        var child = new User();

        Assert.That(child.Save, Throws.InstanceOf<HttpRequestException>());
        status = 200;
        await child.Save();
        await child.Save();

        // The failed POST leaves the child new, so it is posted again; only after a success does
        // Save turn to PUT.
        Assert.That(server.Requests.Select(asked => asked.Method), Is.EqualTo(new[] { "POST", "POST", "PUT" }));
        Assert.That(child.ID, Has.Length.EqualTo(6));
        // The code is chosen at the first attempt and kept. A fresh one per attempt could create
        // the child twice if only the answer was lost.
        Assert.That(server.Requests, Has.All.Property("Body").Contains(child.ID));
    }

    [Test]
    public void AQuestionnaireIsNewOnlyWhenBegunForAChild()
    {
        var begun = new Enquete();
        begun.SetID("abcdef");
        // SetID begins a new questionnaire, whereas one that arrives with its ID counts as already
        // stored.
        Assert.That((begun.IsNew, new Enquete { ID = "abcdef" }.IsNew), Is.EqualTo((true, false)));
    }
}
