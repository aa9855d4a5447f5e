using Corvane2018.Lib;

/// <summary>What the screens need of the family: its children, their alarms, the catalogue of operas, and the child who plays.</summary>
public sealed class Account : Singleton<Account>
{
    private UserInfo? currentUser;

    /// <summary>As they were at the last load.</summary>
    public IReadOnlyList<AccAccountUser> AccountUsers { get; private set; } = [];

    public IReadOnlyList<AccAccountUserAlarm> AccountUserAlarms { get; private set; } = [];

    public IReadOnlyList<MstOpera> AllOperaTable { get; private set; } = [];

    public IReadOnlyList<MstOperaStory> AllOperaStoryTable { get; private set; } = [];

    public int AccountUserCount => AccountUsers.Count;

    /// <summary>None before a child is chosen.</summary>
    public UserInfo? User => currentUser;

    /// <summary>The database of the children and their alarms.</summary>
    public static SQLiteDataService OpenAccounts() => new(Defines.BACKUP_NAME, Defines.ACCOUNT_DB);

    public static SQLiteDataService OpenOperas() => new(Defines.BACKUP_NAME, Defines.PURCHASE_DB);

    public async Task Load()
    {
        using (var accounts = OpenAccounts())
        {
            LoadAccountUsers(accounts);
            LoadAccountUserAlarms(accounts);
        }

        using (var operas = OpenOperas())
            LoadAllOperaTableData(operas);
        await LoadAllOperaStoriesData();
    }

    public void LoadAccountUsers(IDataService dataService) => AccountUsers = dataService.GetList<AccAccountUser>();

    public void LoadAccountUserAlarms(IDataService dataService) => AccountUserAlarms = dataService.GetList<AccAccountUserAlarm>();

    public void LoadAllOperaTableData(IDataService dataService) => AllOperaTable = [.. dataService.GetList<MstOpera>().OrderBy(opera => opera.sortKey)];

    /// <summary>The stories come with the downloaded content; without it the list stays as it is.</summary>
    public async Task LoadAllOperaStoriesData()
    {
        var name = OperaAssetBundle.GetStoryInfoAssetBundleName();
        if (!AssetBundleLoader.Instance.IsExists(name) || AssetBundleLoader.Instance.GetAssetBundle(name) is not { } bundle)
            return;
        if (await bundle.Load<Engine.TextAsset>("operastories") is { } index && await JsonUtilityAsync.FromJson<OperaStoryJsonEntity>(index.Text) is { } entity)
            AllOperaStoryTable = entity.stories;
    }

    /// <summary>Opens what the child has on the disk; afterwards the child is the one who plays.</summary>
    public async Task SelectUser(string userId)
    {
        var folder = Path.Combine(Defines.BACKUP_NAME, userId);
        var results = new UserSQLiteDataService(folder, Defines.USER_DB);
        try
        {
            await SelectUser(results, results, new JsonOnceDataService(folder, Defines.USER_DAT), userId);
        }
        catch
        {
            results.Dispose();
            throw;
        }
    }

    public async Task SelectUser(IDataService dataService, IResultDataService resultDataService, IOnceDataService onceDataService, string userId)
    {
        var row = AccountUsers.FirstOrDefault(user => user.user_id == userId) ?? throw new InvalidOperationException("Not Found Account User!");
        var json = new UserJson();
        await onceDataService.GetOverwrite(json);
        var user = new UserInfo(row, json);
        user.SetDataService(dataService);
        user.SetResultDataService(resultDataService);
        user.SetOnceDataService(onceDataService);
        user.UpdateOperaInfo();
        PutInPlace(user);
    }

    /// <summary>Takes a child from the family. What it played stays on the disk, and the list in memory as it was.</summary>
    public void Delete(string userID)
    {
        using var accounts = OpenAccounts();
        LoadAccountUsers(accounts);
        accounts.Delete(nameof(AccAccountUser), nameof(AccAccountUser.user_id), userID);
        if (User?.UserId == userID)
            ResetCurrentUser();
    }

    public void DeleteOperaData() => AssetBundleLoader.Instance.DeleteAllAssetBundle();

    public void ResetCurrentUser() => PutInPlace(null);

    /// <summary>The databases of the one before are closed.</summary>
    private void PutInPlace(UserInfo? user)
    {
        if (currentUser != null && currentUser.IData != user?.IData)
            currentUser.IData.Dispose();
        currentUser = user;
    }
}
