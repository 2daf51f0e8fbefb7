using R3;

namespace Dunetrekka.Game;

public interface INativeStoreUniversal
{
    void RestoreContent();
    void LoadStoreContent();

    /// <summary>Begins when somebody subscribes, and yields one value: the answer to a credited purchase, or none.</summary>
    Observable<ProfileAndRewardResponse?> MakeTransaction(string productID);
}
