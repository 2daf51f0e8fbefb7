using System.Numerics;
using System.Reflection;
using Dunetrekka.LocalCloud;
using Dunetrekka.LocalCloud.Tests;
using GraphQL.Conversion;
using GraphQL.Types;
using GraphQL.Validation;
using GraphQLParser;
using GraphQLParser.AST;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.Game.Tests.Backend;

public class OperationTests
{
    /// <summary>Everything that could get lost or do harm on its way.</summary>
    const string Awkward = "#id `quoted` \"twice\" \\ and   spaced\u00a0 \n\r\tout #social_id \\u0041";

    static readonly Dictionary<Type, object> samples = new()
    {
        [typeof(string)] = Awkward,
        [typeof(int)] = -7,
        [typeof(bool)] = false,
        [typeof(DateTime)] = new DateTime(2023, 11, 14, 22, 13, 20, 900, DateTimeKind.Utc),
        [typeof(Vector2)] = new Vector2(0.125f, -0.375f),
        [typeof(List<int>)] = new List<int> { 1200, 3450 },
        [typeof(List<string>)] = new List<string> { "Ab", Awkward },
        [typeof(IEnumerable<CurrencyItem>)] = new List<CurrencyItem> { new(40, CurrencyTypes.COINS), new(3, CurrencyTypes.CRYSTALS) },
        [typeof(List<SubclassRoverModelElement>)] =
            new List<SubclassRoverModelElement> { new() { ID = "a", name = Awkward, position = new() } },
        [typeof(IReadOnlyDictionary<SkinPartClothes, string>)] = new Dictionary<SkinPartClothes, string> { [SkinPartClothes.Helm] = "Ab" },
        [typeof(ExtraAdRewardType)] = ExtraAdRewardType.ThreeStarsReward,
        [typeof(GameLinkingStates)] = GameLinkingStates.OLD_PROFILE,
    };

    static readonly MethodInfo[] operations =
    [
        .. from method in typeof(Game.Backend).GetMethods()
        where method.Name.StartsWith("Profile") || method.Name is nameof(Game.Backend.Login) or nameof(Game.Backend.MakeLinkingProfile)
        select method,
    ];

    [Fact]
    public async Task The_services_know_every_operation_and_no_more()
    {
        var schema = ReadSchema();
        var asked = new List<string>();
        foreach (var text in Send(operations))
        {
            var document = Parser.Parse(text);
            var result = await new DocumentValidator().ValidateAsync(new() { Schema = schema, Document = document });
            Assert.True(result.IsValid, $"{string.Join('\n', result.Errors.Select(error => error.Message))}\n{text}");
            asked.Add(FieldOf(document).Name.StringValue);
        }
        Assert.Equal(schema.Query.Fields.Concat(schema.Mutation!.Fields).Select(field => field.Name).Order(), asked.Order());
    }

    [Fact]
    public void A_missing_list_of_currencies_fails_the_task_and_the_player_hears_nothing()
    {
        using var run = new TestRun(Data.SmallGame.Begin);

        var exit = Game.Backend.ProfileExitFromCompanyMission("l1_m1", null, null!, default, "PilotDown");

        Assert.IsType<ArgumentNullException>(exit.Exception?.InnerException);
    }

    [Fact]
    public void Texts_arrive_as_they_were()
    {
        var operation = typeof(Game.Backend).GetMethod(nameof(Game.Backend.ProfileIapAndroid))!;
        var arguments = FieldOf(Parser.Parse(Assert.Single(Send([operation])))).Arguments!;
        Assert.Equal(["player", Awkward, Awkward], arguments.Select(argument => ((GraphQLStringValue)argument.Value).Value.ToString()));
    }

    [Fact]
    public void The_services_within_the_game_answer_every_operation_with_all_that_they_promise()
    {
        var schema = ReadSchema();
        using var content = new SmallContent();
        using var run = new TestRun();
        using var cloud = new Cloud(new(content.Folder, Path.Combine(run.DataFolder, "profiles.db"), App.Time.Real, new(1), App.Log.Info));
        var missing = new List<string>();
        Web.AnswerWith(async request =>
        {
            var response = await cloud.Answer(request);
            if (request.Headers.Authorization == null) return response;
            var operation = FieldOf(Parser.Parse((string)JObject.Parse(await request.Content!.ReadAsStringAsync())["query"]!)).Name.StringValue;
            var promised = (schema.Query.GetField(operation) ?? schema.Mutation!.GetField(operation))!.ResolvedType!;
            var reply = JObject.Parse(await response.Content.ReadAsStringAsync());
            missing.AddRange(MissingIn(((JObject)reply["data"]!).Properties().Single().Value, promised));
            return response;
        });
        run.Host.ResultOf(Game.Backend.LoadConfig());
        CoreData.BasicUserProgress = new(new() { ID = run.Host.ResultOf(Game.Backend.Login())!.Profile.ID });

        var replies = Task.WhenAll(operations.Select(Ask));
        Assert.True(run.Host.StepUntil(() => replies.IsCompletedSuccessfully));
        Assert.Empty(missing);
    }

    static ISchema ReadSchema()
    {
        using var file = new StreamReader(typeof(OperationTests).Assembly.GetManifestResourceStream("schema.graphql")!);
        var schema = Schema.For(file.ReadToEnd());
        schema.NameConverter = DefaultNameConverter.Instance;
        schema.Initialize();
        return schema;
    }

    /// <summary>Where a value is null that the schema says is always there.</summary>
    static IEnumerable<string> MissingIn(JToken value, IGraphType type) => (value.Type, type) switch
    {
        (JTokenType.Null, _) => type is NonNullGraphType ? [value.Path] : [],
        (_, NonNullGraphType some) => MissingIn(value, some.ResolvedType!),
        (_, ListGraphType list) => value.SelectMany(item => MissingIn(item, list.ResolvedType!)),
        (_, IComplexGraphType record) =>
            ((JObject)value).Properties().SelectMany(field => MissingIn(field.Value, record.GetField(field.Name)!.ResolvedType!)),
        _ => [],
    };

    /// <summary>The texts that reach the services.</summary>
    static List<string> Send(MethodInfo[] operations)
    {
        using var run = new TestRun();
        CoreData.BasicUserProgress = new(new() { ID = "player" });
        var services = new FakeServices();
        var replies = Task.WhenAll(operations.Select(Ask));
        Assert.True(run.Host.StepUntil(() => replies.IsCompletedSuccessfully));
        return
        [
            .. from asked in services.Asked
            where asked.Service == FakeServices.Endpoint
            select (string)JObject.Parse(asked.Body)["query"]!,
        ];
    }

    static Task Ask(MethodInfo operation) =>
        (Task)operation.Invoke(null, [.. operation.GetParameters().Select(parameter => samples[parameter.ParameterType])])!;

    static GraphQLField FieldOf(GraphQLDocument document) =>
        document.Definitions.OfType<GraphQLOperationDefinition>().Single().SelectionSet.Selections.OfType<GraphQLField>().Single();
}
