using Engine;

/// <summary>A family with one dummy child.</summary>
public sealed class MockAccountDataService() : MockDataService(new List<AccAccountUser> { new("1", 1, "だみーゆーざー", "01", Clock.Calendar().ToUnixTimeSeconds()) });
