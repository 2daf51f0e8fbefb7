using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>A record that ships with the game. Its members marked as JSON properties are read from the content.</summary>
[JsonObject(MemberSerialization.OptIn, MissingMemberHandling = MissingMemberHandling.Error)]
public abstract class GameAssetDataItem(string textKeys = "ITEM") : GameDataItem(textKeys);
