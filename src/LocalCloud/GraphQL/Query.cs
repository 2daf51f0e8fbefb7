using GraphQLParser;
using GraphQLParser.AST;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.LocalCloud;

/// <summary>One operation that a client asks for, and the fields that it wants to hear of.</summary>
sealed class Query
{
    readonly Dictionary<string, GraphQLSelectionSet> fragments = [];
    readonly GraphQLField asked;
    readonly JObject arguments;

    public Query(string text)
    {
        var document = Parser.Parse(text);
        foreach (var fragment in document.Definitions.OfType<GraphQLFragmentDefinition>())
            fragments[fragment.FragmentName.Name.StringValue] = fragment.SelectionSet;
        asked = document.Definitions.OfType<GraphQLOperationDefinition>().Single().SelectionSet.Selections.OfType<GraphQLField>().Single();
        arguments = new(asked.Arguments?.Select(argument => new JProperty(argument.Name.StringValue, Json(argument.Value))) ?? []);
    }

    public string Operation => asked.Name.StringValue;

    public T Argument<T>(string name) =>
        arguments[name] is { } value ? value.ToObject<T>()! : throw new ArgumentException($"{Operation} lacks the argument {name}");

    /// <summary>The reply: of the result's fields only those that were asked for.</summary>
    public string Reply(object? result)
    {
        using var text = new StringWriter();
        using var writer = new JsonTextWriter(text);
        writer.WriteStartObject();
        writer.WritePropertyName("data");
        writer.WriteStartObject();
        writer.WritePropertyName((asked.Alias?.Name ?? asked.Name).StringValue);
        Write(writer, result, asked.SelectionSet);
        writer.WriteEndObject();
        writer.WriteEndObject();
        return text.ToString();
    }

    void Write(JsonWriter writer, object? value, GraphQLSelectionSet? selection)
    {
        if (value is System.Collections.IList list)
        {
            writer.WriteStartArray();
            foreach (var item in list) Write(writer, item, selection);
            writer.WriteEndArray();
        }
        else if (value == null || selection == null) writer.WriteValue(value);
        else
        {
            writer.WriteStartObject();
            WriteFields(writer, value, selection);
            writer.WriteEndObject();
        }
    }

    void WriteFields(JsonWriter writer, object record, GraphQLSelectionSet selection)
    {
        foreach (var part in selection.Selections)
        {
            if (part is GraphQLFragmentSpread spread) WriteFields(writer, record, fragments[spread.FragmentName.Name.StringValue]);
            if (part is not GraphQLField wanted) continue;
            writer.WritePropertyName((wanted.Alias?.Name ?? wanted.Name).StringValue);
            Write(writer, record.GetType().GetField(wanted.Name.StringValue)?.GetValue(record), wanted.SelectionSet);
        }
    }

    static JObject Json(GraphQLObjectValue record) =>
        new(record.Fields?.Select(part => new JProperty(part.Name.StringValue, Json(part.Value))) ?? []);

    static JToken Json(GraphQLValue value) => value switch
    {
        GraphQLStringValue text => text.Value.ToString(),
        GraphQLIntValue number => long.Parse(number.Value.Span),
        GraphQLListValue list => new JArray(list.Values?.Select(Json) ?? []),
        GraphQLObjectValue record => Json(record),
        GraphQLNullValue => JValue.CreateNull(),
        _ => throw new ArgumentException($"{value.Kind} is no value that operations take"),
    };
}
