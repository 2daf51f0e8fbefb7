using System.Diagnostics.CodeAnalysis;

namespace Dunetrekka.Game;

public sealed partial class RoverPartsManager
{
    static readonly RoverPartProperties[] PropertisOrdered =
    [
        RoverPartProperties.MaxSpeed, RoverPartProperties.Power, RoverPartProperties.Timer, RoverPartProperties.ToolbarComponent,
        RoverPartProperties.Capacity, RoverPartProperties.Consumption, RoverPartProperties.Friction, RoverPartProperties.Health,
        RoverPartProperties.Mass,
    ];

    static readonly RoverPartProperties[] HiddenPropertiesList = [RoverPartProperties.Amount];

    readonly Dictionary<string, RoverPartProperties[]> availablePartProperties = [], extraPartProperties = [];
    readonly Dictionary<string, RoverPartValues> allRoverPartsExtra = [];
    readonly Dictionary<string, RoverPartModifiers> allRoverPartsModifierValues = [];

    /// <summary>The properties that a part has without its extra.</summary>
    /// <param name="excludeHidden">Without those that players aren't shown.</param>
    public IEnumerable<RoverPartProperties> GetProperties(string partId, bool excludeHidden) =>
        PropertiesOf(partId).Except(excludeHidden ? HiddenPropertiesList : []);

    /// <summary>Puts properties in the order in which they are shown.</summary>
    public static List<RoverPartProperties> GetOrderedProperties(IEnumerable<RoverPartProperties> properties) =>
        [.. PropertisOrdered.Intersect(properties)];

    public bool HasProperty(string partId, RoverPartProperties property) => PropertiesOf(partId).Contains(property);

    /// <summary>The plain value at a level, 0 when there is none.</summary>
    public float GetPropertyValue(string partId, RoverPartProperties property, int level)
    {
        if (!HasProperty(partId, property))
        {
            if (!HasExtraProperty(partId, property, out _))
                App.Log.Error($"RoverPartsManager.GetPropertyValue: part {partId} not have property {property};");
            return 0;
        }
        var part = GetGameItemByID(partId);
        return property switch
        {
            RoverPartProperties.Mass => part.Mass,
            RoverPartProperties.Consumption => part.Consumption,
            RoverPartProperties.Friction => part.Friction,
            RoverPartProperties.Timer => part.Timer,
            RoverPartProperties.Health => AtLevel(part.Health),
            RoverPartProperties.Power => AtLevel(part.Power),
            RoverPartProperties.MaxSpeed => AtLevel(part.Maxspeed),
            RoverPartProperties.Capacity => AtLevel(part.Capacity),
            RoverPartProperties.Amount => AtLevel(part.Amount),
            _ => 0,
        };

        int AtLevel(IReadOnlyDictionary<string, int> values)
        {
            if (values.TryGetValue(PartRules.LevelKey(level), out var value)) return value;
            App.Log.Error($"RoverPartsManager.GetPropertyValue: problem of getting Property {property} in part {partId}");
            return 0;
        }
    }

    /// <summary>What the player's part can do: its level, its extra and, in a race, what the rover's other parts add.</summary>
    public float GetCurrentPropertyValue(string partId, RoverPartProperties property)
    {
        var level = LevelOf(partId);
        if (level == PartMaxLevel(partId) && IsExtraPropertyOwned(partId) && HasExtraProperty(partId, property, out var extra))
            return extra;
        var multiplier = IRacingRover.Current?.GetPropertyMultiplier(property, GetGameItemByID(partId).PartCategory) ?? 1;
        return GetPropertyValue(partId, property, level) * multiplier;
    }

    public bool HasExtraProperty(string partId) => allRoverPartsExtra.ContainsKey(partId);

    /// <param name="value">What the property becomes with the extra.</param>
    public bool HasExtraProperty(string partId, RoverPartProperties property, out float value)
    {
        var has = extraPartProperties.GetValueOrDefault(partId, []).Contains(property);
        value = has && allRoverPartsExtra.TryGetValue(partId, out var values) ? values.GetValue(property) : 0;
        return has;
    }

    public bool IsExtraPropertyOwned(string partId) => OwnedPart(partId)?.Extra.Value ?? false;

    public bool TryGetExtraProperties(string partId, [MaybeNullWhen(false)] out RoverPartValues values) =>
        allRoverPartsExtra.TryGetValue(partId, out values);

    public RoverPartValues GetPartExtraValues(string partId) => allRoverPartsExtra[partId];

    public bool HasPropertyMultiplier(string partId) => allRoverPartsModifierValues.ContainsKey(partId);

    /// <summary>What the player's part adds to the multiplier of a property.</summary>
    /// <param name="category">The parts that it changes; none are all.</param>
    public float GetCurrentPropertyMultiplierValue(string partId, RoverPartProperties property, out RoverPartCategories category)
    {
        category = RoverPartCategories.None;
        if (OwnedPart(partId) is not { } part || !allRoverPartsModifierValues.TryGetValue(partId, out var modifiers)) return 0;
        category = modifiers.Category;
        return modifiers.GetValue(property, part.Level.Value);
    }

    /// <summary>Everything that the part adds to multipliers, null when it is nothing.</summary>
    /// <param name="level">None for the level of the player's part.</param>
    public float[]? GetAllPropertyMultipliersValues(string partId, out double increment, int? level = null)
    {
        increment = 0;
        if (!allRoverPartsModifierValues.TryGetValue(partId, out var modifiers)) return null;
        increment = modifiers.IncrementPerLevel;
        return [.. EnumHelper.Enumerate<RoverPartProperties>()
            .Select(property => modifiers.GetValue(property, level ?? LevelOf(partId))).Where(value => value != 0)];
    }

    void SetProperties(SubGameConfig gameConfig)
    {
        availablePartProperties.Clear();
        extraPartProperties.Clear();
        foreach (var (part, properties) in gameConfig.PartsProperties)
        {
            availablePartProperties[part] = OfKind(1);
            extraPartProperties[part] = OfKind(2);

            RoverPartProperties[] OfKind(int kind) =>
            [
                .. EnumHelper.Enumerate<RoverPartProperties>().Where(known => properties.Any(property =>
                    property.Value == kind && property.Key.Equals(known.ToString(), StringComparison.OrdinalIgnoreCase))),
            ];
        }
        allRoverPartsExtra.Clear();
        foreach (var (part, values) in gameConfig.ExtraPartsConfig) allRoverPartsExtra[part] = new(values);
        allRoverPartsModifierValues.Clear();
        foreach (var (part, values) in gameConfig.PartsModifiersConfig) allRoverPartsModifierValues[part] = new(values);
    }

    RoverPartProperties[] PropertiesOf(string partId) => availablePartProperties.GetValueOrDefault(partId, []);

    static int LevelOf(string partId) => OwnedPart(partId)?.Level.Value ?? 0;

    static UserPart? OwnedPart(string partId) => CoreData.BasicUserProgress?.GetRoverPartProgressByID(partId);
}
