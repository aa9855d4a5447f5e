using Engine;

/// <summary>Offers the disk what it has refused once more before the app closes: a parent may have made room just now.</summary>
public sealed class LastChance : Behaviour
{
    protected override void OnQuit() => CurrentUser.Info?.StoreUntaken();
}
