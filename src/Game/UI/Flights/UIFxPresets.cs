using static Dunetrekka.Game.UIFxConfigStorage.UIFxConfigPrefabType;
using static Dunetrekka.Game.UIFxSequenceConfig.FxSpawnPattern;

namespace Dunetrekka.Game;

/// <summary>The rings and times of the flights.</summary>
static class UIFxPresets
{
    public static UIFxConfigStorage.UIFxConfigPrefab[] All()
    {
        var any = new UIFxSequenceConfig
        {
            SpawnPattern = Radius, SpawnEase = Ease.OutQuad, FlyEase = Ease.InQuad, DespawnDuration = 0.1f,
        };
        var fading = any with { SpawnPattern = Radius | Alpha };
        return
        [
            new(RaceStatKeycard, fading with
            {
                ParticleSprite = SpriteHelperUI.Instance.DefaultSpriteKeycard, MinSpawnRadius = 40, MaxSpawnRadius = 110,
                SpawnDelay = new(0, 0.1f), SpawnDuration = 0.25f, FlyDelay = new(0, 0.2f), FlyDuration = 0.5f,
            }),
            new(RaceStatCoins, fading with
            {
                ParticleSprite = SpriteHelperUI.Instance.DefaultSpriteCoin, MinSpawnRadius = 60, MaxSpawnRadius = 200,
                SpawnDelay = new(0, 0.15f), SpawnDuration = 0.3f, FlyDelay = new(0, 0.4f), FlyDuration = 0.5f,
            }),
            new(CurrencyReward, any with
            {
                ParticleSize = new(84), MinSpawnRadius = 70, MaxSpawnRadius = 190,
                SpawnDelay = new(0, 0.15f), SpawnDuration = 0.3f, FlyDelay = new(0.05f, 0.4f), FlyDuration = 0.55f,
            }),
            new(AgendaMedals, any with
            {
                ParticleSprite = Art.Icon("medal"), MinSpawnRadius = 40, MaxSpawnRadius = 120,
                SpawnDelay = new(0, 0.1f), SpawnDuration = 0.25f, FlyDelay = new(0, 0.8f), FlyDuration = 0.5f,
            }),
            new(RaceCurrency, any with
            {
                SpawnMovingCoeff = new(0, 46), MinSpawnRadius = 120, MaxSpawnRadius = 280,
                SpawnDuration = 0.25f, FlyDelay = new(0, 0.15f), FlyDuration = 0.45f,
            }),
        ];
    }
}
