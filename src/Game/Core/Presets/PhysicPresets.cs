using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>What the physics of rover parts is tuned with.</summary>
public static class PhysicPresets
{
    public static readonly Vector2 DefaultGravity = new(0, -9.81f);

    public const int WHEEL_MAX_SPEED_CONST_1 = 160;
    public const int WHEEL_MAX_SPEED_CONST_2 = 60;
    public const int WHEEL_POWER_CONST = 6;
    public const int WHEEL_FRICTION_CONST = 5;
    public const float MAX_SPEED_BACK_MODIFIER = -0.5f;
    public const float TURBINE_POWER_CONST = 0.043f;
    public const int CHAINSAW_POWER_DAMAGE_CONST = 15;
    public const int CHAINSAW_POWER_WHEEL_CONST = 10;
    public const int GYROPLATFORM_POWER_CONST = 8;
    public const int GYRO_POWER_CONST_1 = 25;
    public const float GYRO_POWER_CONST_2 = 1.1f;
    public const float GYRO_FORWARD_MODIFIER = 0.05f;
    public const float GYRO_BACKWARD_MODIFIER = -1.87f;
    public const int DURABILITY_MODIFIER = 7;
    public const int MASS_MODIFIER = 5;
    public const float NITRO_RPM_CONST_1 = 0.02f;
    public const float NITRO_RPM_CONST_2 = 1.35f;
    public const float NITRO_TORQ_CONST_1 = 0.2f;
    public const float NITRO_TORQ_CONST_2 = 0.7f;
    public const float NITRO_DURATION = 10;
    public const float NITRO_DEFLATE_DURATION = 5;
    public const int NITRO_RANDOM_DIRECTION_FORCE = 750;
    public const float REPAIR_KIT_VALID_SPEED = 10;
    public const float EXHAUST_POWER_CONST = 28;
    public const float MAX_KRIX_SPEED_SUPER_CONST = 1500;
    public const float KRIX_BOMB_DAMAGE_PERIOD = 3;
    public const float KRIX_WHEEL_DAMAGE_CONST = 9999999;
    public const float SPEED_PACK_BATTERY_ACTIVATION_ACCELERATE = 0.5f;
    public const float SPEED_PACK_BATTERY_CAPACITY_BONUS_MULTIPLIER = 0.2f;
    public const float SPEED_PACK_PLATFORM_FORCE = 100;
    public const float SPEED_PACK_GRAVITY_HEIGHT = 0.37f;
    public const float DAMAGE_TEXT_MULT = 9;
    public const float DAMAGE_TEXT_POWER = 0.4f;
    public const int DAMAGE_TO_PUBLISH = 10;
    public const float COMBINE_TIME = 0.15f;
    public const float DAMAGE_TEXT_START_TORQUE = 0.005f;
}
