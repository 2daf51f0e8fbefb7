using System.Collections;
using Newtonsoft.Json.Serialization;

namespace Dunetrekka.Game;

/// <summary>Lists and dictionaries that are there already take over what the text holds, instead of growing by it.</summary>
sealed class ListAndDictionaryClearingContractResolver : DefaultContractResolver
{
    protected override JsonArrayContract CreateArrayContract(Type objectType)
    {
        var contract = base.CreateArrayContract(objectType);
        if (!objectType.IsArray)
            contract.OnDeserializingCallbacks.Add((target, _) =>
            {
                if (target is IList { IsReadOnly: false } list) list.Clear();
            });
        return contract;
    }

    protected override JsonDictionaryContract CreateDictionaryContract(Type objectType)
    {
        var contract = base.CreateDictionaryContract(objectType);
        contract.OnDeserializingCallbacks.Add((target, _) =>
        {
            if (target is IDictionary { IsReadOnly: false } dictionary) dictionary.Clear();
        });
        return contract;
    }
}
