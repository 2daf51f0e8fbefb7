namespace Dunetrekka.Game;

/// <summary>Sounds by what they tell. A clip is heard once content/sounds has a file of its name, in small letters.</summary>
public enum AudioClipsEnum
{
    None = 0,
    PauseEnable = 40,
    PauseDisable = 41,
    OpenRaceEndWindow = 42,
    LevelFinish = 401,
    LevelFail = 402,
    LevelFinishStars_1 = 403,
    LevelFinishStars_2 = 404,
    LevelFinishStars_3 = 405,
    EnergyCollect = 412,
    CoinCollectStart = 416,
    PilotHit = 430,
    IceWallObstacleHit = 431,
    IceWallObstacleDestroy = 432,
    TyresSkidGround = 500,
    TyresSkidLiquid = 501,
    TyresSkidSand = 502,
    TyresSkidSnow = 503,
    TyresSkidAcid = 504,
    PartGroundHit = 512,
    PartLiquidHit = 513,
    PartSandHit = 514,
    PartSnowHit = 515,
    OutOfFuel = 524,
    BoostActive = 525,
    PartBrokenExplosion = 530,
    PartDisconnect = 531,
    LootBox = 532,
}
