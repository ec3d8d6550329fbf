-- What card scripts see of a duel: cards, groups, effects and the duel itself. Everything here is written so that a script
-- can stop at any line to wait for a player; that is why sorting and filtering happen here and not in the host.
local bind, functions = ...

local yield, next, type, setmetatable, rawset, ipairs, match, pcall = coroutine.yield, next, type, setmetatable, rawset, ipairs, string.match, pcall

Card, Group, Effect, Duel, Debug = {}, {}, {}, {}, {}

-- Scripts cannot reach any metatable: a metamethod of theirs would run inside calls of the host, where nothing can stop it.
local groupMeta, effectMeta = {__index = Group}, {__index = Effect}
local numbers = bind(functions, yield, groupMeta)
local Kind, Trait, Part, Change = numbers.EffectKind, numbers.Traits, numbers.ScriptPart, numbers.Change
local Type, Place = numbers.CardType, numbers.CardLocation

---------------------------------------------------------------- nothing that reaches out, or that repeats differently

local rank = {number = 1, string = 2, boolean = 3, userdata = 4}

local function comesFirst(a, b)
  local kind, other = type(a), type(b)
  if kind ~= other then return rank[kind] < rank[other] end
  if kind == "boolean" then return a and not b end
  if kind == "userdata" then return Card.GetNumber(a) < Card.GetNumber(b) end
  return a < b
end

-- Goes through a table in the order of its keys, so that the same duel runs the same way twice.
function pairs(t)
  local keys = {}
  for key in next, t do
    if not rank[type(key)] then error("a table with such keys has no order", 2) end
    keys[#keys + 1] = key
  end
  keys = merge(keys, comesFirst)
  local i = 0
  return function()
    i = i + 1
    local key = keys[i]
    if key ~= nil then return key, t[key] end
  end
end

do
  local plain = tostring
  function tostring(value)
    local kind = type(value)
    if kind == "userdata" then return "card " .. Card.GetNumber(value) end
    if kind == "table" or kind == "function" or kind == "thread" then return kind end
    return plain(value)
  end

  local format, gmatch, pack = string.format, string.gmatch, table.pack
  function string.format(form, ...)
    for conversion in gmatch(form, "%%[^%a%%]*(.?)") do
      if conversion == "p" then error("an address differs from duel to duel", 2) end
    end
    local values = pack(...)
    for i = 1, values.n do
      if type(values[i]) ~= "number" then values[i] = tostring(values[i]) end
    end
    return format(form, table.unpack(values, 1, values.n))
  end
end

-- Without pcall the first error ends a script: unwinding a deep stack again and again takes time that nothing counts.
for _, name in ipairs {
  "load", "loadfile", "dofile", "collectgarbage", "pcall", "xpcall", "print", "warn", "next", "getmetatable", "setmetatable", "rawset", "coroutine",
} do
  _G[name] = nil
end
-- A call into the language's own library cannot be stopped, so what could take forever is gone as well.
for _, name in ipairs {"find", "match", "gmatch", "gsub", "rep", "dump", "pack", "unpack", "packsize"} do string[name] = nil end
math.random, math.randomseed = nil, nil

---------------------------------------------------------------- groups

function Group.Of(...) return setmetatable({...}, groupMeta) end

-- Takes a card, a group or nothing.
local function groupOf(cards)
  if type(cards) == "table" then return cards end
  return setmetatable({cards}, groupMeta)
end

function Group:Count() return #self end

function Group:First() return self[1] end

function Group:Contains(card)
  for i = 1, #self do if self[i] == card then return true end end
  return false
end

function Group:Add(cards)
  for _, card in ipairs(groupOf(cards)) do
    if not self:Contains(card) then self[#self + 1] = card end
  end
  return self
end

function Group:Without(cards)
  cards = groupOf(cards)
  local others = {}
  for i = 1, #self do
    if not Group.Contains(cards, self[i]) then others[#others + 1] = self[i] end
  end
  return setmetatable(others, groupMeta)
end

function Group:Filter(filter, ...)
  local found, count = {}, 0
  for i = 1, #self do
    if not filter or filter(self[i], ...) then
      count = count + 1
      found[count] = self[i]
    end
  end
  return setmetatable(found, groupMeta)
end

function Group:Any(filter, ...)
  for i = 1, #self do if not filter or filter(self[i], ...) then return true end end
  return false
end

function Group:All(filter, ...)
  for i = 1, #self do if not filter(self[i], ...) then return false end end
  return true
end

function Group:Sum(value, ...)
  local sum = 0
  for i = 1, #self do sum = sum + value(self[i], ...) end
  return sum
end

-- The cards for which the value is highest.
function Group:Highest(value, ...)
  local best, most = setmetatable({}, groupMeta), nil
  for i = 1, #self do
    local own = value(self[i], ...)
    if not most or own > most then best, most = setmetatable({}, groupMeta), own end
    if own == most then best[#best + 1] = self[i] end
  end
  return best
end

function Group:Each()
  local i = 0
  return function() i = i + 1 return self[i] end
end

---------------------------------------------------------------- the duel

-- Cards that pass the filter: first a player's own places, then the other player's. Further values go to the filter.
function Duel.Find(filter, player, own, other, except, ...)
  local cards = Duel.GetCards(player, own, other or 0, except)
  return filter and cards:Filter(filter, ...) or cards
end

function Duel.Has(filter, player, own, other, count, except, ...)
  count = count or 1
  local cards = Duel.GetCards(player, own, other or 0, except)
  if #cards < count then return false end
  if not filter then return true end
  for i = 1, #cards do
    if filter(cards[i], ...) then
      count = count - 1
      if count == 0 then return true end
    end
  end
  return false
end

-- Lets a player choose; what for is one of the SELECT numbers.
function Duel.Select(what, player, filter, own, other, least, most, except, ...)
  return Duel.SelectFrom(player, Duel.Find(filter, player, own, other, except, ...), least or 1, most or least or 1, what)
end

-- Whether a check holds once these cards have gone to another place, as they do when they pay a cost.
local suppose, endSupposition = Duel.Suppose, Duel.EndSupposition
Duel.EndSupposition = nil
function Duel.Suppose(cards, place, check, ...)
  local depth = suppose(cards, place)
  local holds = check(...)
  endSupposition(depth)
  return holds
end

---------------------------------------------------------------- cards

for alias, name in next, {
  GetOriginalCode = "GetCode", GetTextCode = "GetCode", GetFusionCode = "GetCode", GetSynchroCode = "GetCode", GetXyzCode = "GetCode",
  GetLinkCode = "GetCode", IsTextCode = "IsOriginalCode", IsFusionCode = "IsCode", IsSynchroCode = "IsCode",
  IsXyzCode = "IsCode", IsLinkCode = "IsCode", IsRitualCode = "IsCode", IsSummonCode = "IsCode", IsSpecialSummonCode = "IsCode",
  IsPreviousCode = "IsCode", GetOriginalSetCard = "GetSetCard", IsOriginalSetCard = "IsSetCard", IsPreviousSetCard = "IsSetCard",
  IsFusionSetCard = "IsSetCard", IsSynchroSetCard = "IsSetCard", IsXyzSetCard = "IsSetCard", IsLinkSetCard = "IsSetCard",
  IsRitualSetCard = "IsSetCard", IsSummonSetCard = "IsSetCard", IsSpecialSummonSetCard = "IsSetCard", GetFusionType = "GetType",
  GetLinkType = "GetType", GetTypeOnField = "GetType", GetPreviousTypeOnField = "GetType", IsTypeOnField = "IsType",
  IsPreviousTypeOnField = "IsType", IsFusionType = "IsType", IsSynchroType = "IsType", IsXyzType = "IsType", IsLinkType = "IsType",
  IsRitualType = "IsType", GetFusionRace = "GetRace", GetLinkRace = "GetRace", IsFusionRace = "IsRace", IsSynchroRace = "IsRace",
  IsXyzRace = "IsRace", IsLinkRace = "IsRace", IsRitualRace = "IsRace", IsSpecialSummonRace = "IsRace", GetFusionAttribute = "GetAttribute",
  GetLinkAttribute = "GetAttribute", IsFusionAttribute = "IsAttribute", IsSynchroAttribute = "IsAttribute", IsXyzAttribute = "IsAttribute",
  IsLinkAttribute = "IsAttribute", IsRitualAttribute = "IsAttribute", IsSpecialSummonAttribute = "IsAttribute", GetSynchroLevel = "GetLevel",
  GetRitualLevel = "GetLevel", GetXyzLevel = "GetLevel", IsSynchroLevel = "IsLevel", GetOriginalRank = "GetRank", IsOriginalRank = "IsRank",
  GetLscale = "GetLeftScale", GetRscale = "GetRightScale", IsCanBeFusionMaterial = "IsCanBeMaterial", IsCanBeSynchroMaterial = "IsCanBeMaterial",
  IsCanBeXyzMaterial = "IsCanBeMaterial", IsCanBeLinkMaterial = "IsCanBeMaterial", IsCanBeRitualMaterial = "IsReleasable",
  IsReleasableByEffect = "IsReleasable", IsAbleToHandAsCost = "IsAbleToHand", IsAbleToDeckAsCost = "IsAbleToDeck",
  IsAbleToRemoveAsCost = "IsAbleToRemove", IsAbleToExtraAsCost = "IsAbleToExtra",
  IsSpecialSummonType = "IsSummonType", IsHasType = "IsType", IsLocationEx = "IsLocation", GetSummonPlayer = "GetReasonPlayer",
  IsSummonLocation = "IsPreviousLocation", IsImmuneToEffect = "IsUnaffected", IsAbleToDeckOrExtraAsCost = "IsAbleToDeck", IsSetCardable = "IsSSetable",
} do Card[alias] = Card[name] end

-- The Xyz monster comes before the levels.
function Card.IsXyzLevel(card, _, ...) return card:IsLevel(...) end

function Card.IsMonster(card) return card:IsType(0x1) end
function Card.IsSpell(card) return card:IsType(0x2) end
function Card.IsTrap(card) return card:IsType(0x4) end
function Card.IsTuner(card) return card:IsType(0x1000) end
function Card.IsNotTuner(card) return not card:IsType(0x1000) end
function Card.IsToken(card) return card:IsType(0x4000) end
function Card.IsFaceupEx(card) return card:IsFaceup() or not card:IsLocation(Place.Onfield | Place.Removed) end
function Card.IsSummonPlayer(card, player) return card:GetReasonPlayer() == player end
function Card.GetMaterialCount(card) return #card:GetMaterial() end
function Card.IsHasCounter(card, type) return card:GetCounter(type) > 0 end
function Card.IsCanRemoveCounter(card, _, type, count) return card:GetCounter(type) >= count end
function Card.IsRelateToEffect(card, effect) return effect:IsRelated(card) end
function Card.IsRelateToBattle(card) return card == Duel.GetAttacker() or card == Duel.GetAttackTarget() end
function Card.SetCardTarget(card, target) Duel.SetCardTarget(card, target) end

for name, value in next, {TextAttack = "GetTextAttack", BaseAttack = "GetBaseAttack", TextDefense = "GetTextDefense", BaseDefense = "GetBaseDefense"} do
  Card["Is" .. name] = function(card, ...)
    local own = Card[value](card)
    for _, wanted in ipairs {...} do if wanted == own then return true end end
    return false
  end
end

-- A card that can only be special summoned.
function Card.EnableUnsummonable(card)
  card:RegisterEffect(Effect.Continuous{code = Change.CannotBeNormalSummoned, range = Place.Hand})
end

-- Marks that a card carries, by a number, until the end of the turn or for good. It loses them when it leaves the field or is
-- turned face-down.
local marks = {}

local function marksOf(card)
  local number, life = card:GetNumber(), card:GetLifeCount()
  if not marks[number] or marks[number].life ~= life then marks[number] = {life = life} end
  return marks[number]
end

function Card.RegisterFlagEffect(card, code, reset)
  local own = marksOf(card)
  own[#own + 1] = {code, reset and Duel.GetTurn()}
end

function Card.GetFlagEffect(card, code)
  local count = 0
  for _, mark in ipairs(marksOf(card)) do
    if mark[1] == code and (not mark[2] or mark[2] == Duel.GetTurn()) then count = count + 1 end
  end
  return count
end

function Card.HasFlagEffect(card, code) return card:GetFlagEffect(code) > 0 end
function Card.IsHasCardTarget(card, target) return card:GetCardTarget():Contains(target) end

---------------------------------------------------------------- effects

-- Properties and resets, as card scripts write them.
local PLAYER_TARGET, PHASE_END, UNTIL_BATTLE_ENDS = 0x1, 0x200, 0x10000000

local KEYS = {}
for _, key in ipairs {
  "event", "any", "filter", "range", "condition", "cost", "target", "possible", "operation", "count", "key", "desc", "must", "canMiss", "damageStep",
  "speed", "stays", "category", "times", "code", "value", "targetRange", "reset", "from", "property", "position", "toOther", "leastMonsters", "sameLevel",
  "tunerSum", "onlyLevels", "makesRoom", "ask", "draws", "countsNegated", "seesEarlier", "also", "urgent", "leaves",
} do KEYS[key] = true end

-- The script that runs has run before, for another copy of its card. It only brings the functions of effects that are known.
local isWaking = false

local report, reported = Debug.Report, {}
Debug.Report = nil

local function reportOnce(problem)
  if not reported[problem] then
    reported[problem] = true
    report(problem)
  end
end

-- For what Lua takes for nil, such as a misspelled name: the script goes on, and the line is reported once. Levels are those of "error".
local function reportMistake(problem, level)
  local _, placed = pcall(error, problem, level + 2)
  reportOnce(placed)
end

local MAX_EVENTS = 4

-- The duel takes all events of an effect as one number, with a byte for each. Those of players have numbers from 1100 on; the second value
-- tells whether any happens to cards.
local function pack(events)
  local packed, isOfCards = 0, false
  for i = #events, 1, -1 do packed, isOfCards = packed << 8 | events[i] % 100, isOfCards or events[i] < 1100 end
  return packed, isOfCards
end

local actingKinds = {[Kind.Ignition] = true, [Kind.Trigger] = true, [Kind.Quick] = true, [Kind.Watcher] = true}

local function checkEntries(effect, kind)
  for key in next, effect do
    if not KEYS[key] then error("an effect has no entry '" .. tostring(key) .. "'", 3) end
  end
  if type(effect.event) == "table" then
    if #effect.event == 0 then error("the list of events is empty", 3) end
    if #effect.event > MAX_EVENTS then error("an effect has at most " .. MAX_EVENTS .. " events", 3) end
  end
  local operation = effect.operation
  if operation ~= nil and type(operation) ~= "function" then
    reportMistake("the operation has to be a function; with () it is called at once", 3)
  elseif actingKinds[kind] and not operation then
    reportMistake("an effect has no operation, and does nothing", 3)
  end
end

local function make(kind)
  return function(entries, action)
    local effect = action and {} or entries or {}
    if action then
      for key, value in next, action do effect[key] = value end
      for key, value in next, entries do effect[key] = value end
      if entries.also then effect.category = (effect.category or 0) | entries.also end
    end
    if not isWaking then checkEntries(effect, kind) end
    effect.type = kind
    return setmetatable(effect, effectMeta)
  end
end

Effect.Activation = make(Kind.Activation)
Effect.Ignition = make(Kind.Ignition)
Effect.Trigger = make(Kind.Trigger)
Effect.Quick = make(Kind.Quick)
Effect.Continuous = make(Kind.Continuous)
Effect.Watcher = make(Kind.Watcher)
Effect.Procedure = make(Kind.SummonProcedure)

-- An effect that belongs to no card; its setters fill in what a table would say.
function Effect.GlobalEffect() return setmetatable({type = Kind.Continuous}, effectMeta) end

for name, field in next, {SetType = "type", SetCode = "code", SetProperty = "property", SetReset = "reset", SetValue = "value", SetRange = "range",
  SetDescription = "desc", SetCondition = "condition", SetCost = "cost", SetTarget = "target", SetOperation = "operation", SetFilter = "filter"} do
  Effect[name] = function(effect, value) effect[field] = value end
end
function Effect.SetTargetRange(effect, own, other) effect.targetRange = {own, other} end

function Effect.GetHandler(effect) return effect.card end

-- Whether a summon procedure finds a zone for its card, and is not forbidden, once these cards have left. Other effects need none.
function Effect.HasZone(effect, player, leaving)
  return effect.type ~= Kind.SummonProcedure or Duel.CanTakeZone(effect.card, effect.toOther and 1 - player or player, leaving)
end

-- Costs and targets come as a pair: whether there is something to pay or choose, and the act itself. A function alone is the act.
local function possible(part) return type(part) == "table" and part.can or nil end
local function act(part) if type(part) == "table" then return part.act end return part end

-- What has to hold once the cost is paid: there are targets, and something to do. A summon procedure needs a zone.
local function restOf(effect)
  local target, able, draws = possible(effect.target), effect.possible, effect.draws
  if effect.type == Kind.SummonProcedure then return Effect.HasZone end
  if not draws and not (target and able) then return target or able end
  return function(self, player)
    return (not target or target(self, player)) and (not able or able(self, player))
      and (not draws or Duel.CountCards(player, Place.Deck) >= (type(draws) == "function" and draws(self, player) or draws))
  end
end

-- A cost may know how to leave the rest possible ("leaves"). It is asked about both together then, and gets what "can" has found.
local function checkOf(effect, rest)
  local condition, cost, leaves = effect.condition, possible(effect.cost), type(effect.cost) == "table" and effect.cost.leaves
  if effect.type == Kind.SummonProcedure and not leaves then rest = effect.possible end
  if not (cost or rest) then return condition end
  if not (cost or leaves or condition) then return rest end
  return function(self, player)
    if condition and not condition(self, player) then return false end
    local isPayable, found = true, nil
    if cost then isPayable, found = cost(self, player) end
    if not isPayable then return false end
    if leaves and rest then return leaves(self, player, rest, found) end
    return not rest or rest(self, player)
  end
end

local function costOf(effect, rest)
  local pay = act(effect.cost)
  if not rest or type(effect.cost) ~= "table" or not effect.cost.leaves then return pay end
  return function(self, player) return pay(self, player, rest) end
end

local function flag(condition, bit) return condition and bit or 0 end

local function speedOf(effect, card)
  if effect.speed then return effect.speed end
  if effect.type == Kind.Quick then return 2 end
  if effect.type ~= Kind.Activation or not card then return 1 end
  if card:IsOriginalType(Type.Counter) then return 3 end
  return card:IsOriginalType(Type.Trap | Type.QuickPlay) and 2 or 1
end

local EQUIPPED_BEARER = -1

-- Effects work from the field, and a monster has its own only in a monster zone, except what it does for the one that it is
-- equipped to. An effect that reacts to its own card works from wherever that has gone.
local function rangeOf(effect, ofOwnCard)
  if effect.range then return effect.range end
  if effect.type == Kind.Continuous and (effect.reset or effect.code == Change.UsableWhenSet and not effect.targetRange) then return 0 end
  if (effect.type == Kind.Trigger or effect.type == Kind.Watcher) and ofOwnCard then return 0 end
  if effect.type == Kind.Activation or effect.targetRange == EQUIPPED_BEARER then return Place.Onfield end
  local isOfMonster = effect.card and effect.card:IsOriginalType(Type.Monster)
  return isOfMonster and Place.MonsterZone or Place.Onfield
end

local function turnsOf(reset)
  if not reset then return 0 end
  if type(reset) == "table" then return reset[2] end
  return reset & PHASE_END ~= 0 and 1 or 0
end

-- What an effect makes of a card for a while replaces all that was added before.
local additions = {[Change.SetAttack] = Change.AddAttack, [Change.SetDefence] = Change.AddDefence, [Change.SetLevel] = Change.AddLevel}
local noteAdditions = Card.NoteAdditions
Card.NoteAdditions = nil

-- A card's script runs when it is first needed. Whoever looks for what it leaves behind beside its effects needs it now.
local awake, wake = {}, Card.Wake
function Card.Wake(card)
  if awake[card] then return end
  awake[card] = true
  wake(card)
end

local activations = {}

-- The effects of playing a spell or trap, but for those that have to answer an event.
function Card.GetActivations(card)
  card:Wake()
  return activations[card] or {}
end

local add, lend, printOf = Effect.Add, Effect.Lend, Card.GetPrint
Effect.Add, Effect.Lend, Card.GetPrint = nil, nil, nil

local function register(effect, card, player)
  effect.card = effect.card or card
  local kind, code = effect.type, effect.event or effect.code or 0
  local isChange = kind == Kind.Continuous
  local isOfCards = type(code) == "table" or code < 1100
  if type(code) == "table" then code, isOfCards = pack(code) elseif not isChange and code >= 1000 then code = code % 100 end
  local ofOwnCard = (kind == Kind.Trigger or kind == Kind.Watcher) and not effect.filter and not effect.any and isOfCards
  if not isChange and effect.filter then
    local filter, condition = effect.filter, effect.condition
    effect.condition = function(self, user)
      return self:GetEventCards():Any(filter, self, user) and (not condition or condition(self, user))
    end
  end

  local value, rest = effect.value, restOf(effect)
  if isChange and card and effect.reset and additions[code] then noteAdditions(card, additions[code]) end
  effect[Part.Check], effect[Part.Cost] = checkOf(effect, rest), costOf(effect, rest)
  effect[Part.Target], effect[Part.Operation] = act(effect.target), effect.operation
  effect[Part.Value] = type(value) == "function" and value or nil
  effect[Part.Filter], effect[Part.From] = isChange and effect.filter or nil, effect.from
  if isChange and effect.condition and code ~= Change.ReplacesDestruction then -- that one is asked with the doomed card as its target
    effect[Part.While] = function() return effect.condition(effect, card and card:GetControler() or player) end
  end
  if kind == Kind.Activation and card and not effect.event then
    activations[card] = activations[card] or {}
    activations[card][#activations[card] + 1] = effect
  end
  if isWaking and lend(effect, card) then return end -- all that follows is known

  local parts = 0
  for part = Part.Check, Part.While do if effect[part] then parts = parts | 1 << part end end

  local onPlayers = isChange and (code >= Change.ExtraNormalSummons or (effect.property or 0) & PLAYER_TARGET ~= 0)
  local own, other = effect.targetRange or 0, 0
  if type(own) == "table" then own, other = own[1], own[2] end
  local stays = effect.stays
  if stays == nil then stays = kind == Kind.Activation and card and card:IsOriginalType(Type.Continuous | Type.Equip | Type.Field) end
  local flags = flag(not ofOwnCard, Trait.AnyCard) | flag(effect.must, Trait.Mandatory) | flag(effect.canMiss, Trait.CanMissTiming)
    | flag(effect.damageStep, Trait.InDamageStep) | flag(stays, Trait.Stays) | flag(effect.toOther, Trait.ToOther)
    | flag(onPlayers, Trait.OnPlayers) | flag(effect.reset and card, Trait.WithCard) | flag(effect.reset == UNTIL_BATTLE_ENDS, Trait.UntilBattleEnds)
    | flag(effect.makesRoom or type(effect.cost) == "table" and effect.cost.makesRoom, Trait.CostMakesRoom)
    | flag(effect.countsNegated, Trait.CountsWhenNegated) | flag(effect.seesEarlier, Trait.SeesEarlier)
    | flag(effect.tunerSum, Trait.TunerSum) | flag(effect.onlyLevels, Trait.OnlyLevels)
    | flag(effect.urgent, Trait.Urgent)

  local desc, key = effect.desc or 0, effect.key or 0
  if desc == -1 then desc = numbers.AlwaysAsked end
  if card and desc < 16 then desc = printOf(card) * 16 + desc end
  if card and key > 0 and key < 16 then key = card:GetCode() * 16 + key end
  add(effect, {
    card = card, player = player or 0, kind = kind, code = code, flags = flags, range = rangeOf(effect, ofOwnCard), speed = speedOf(effect, card),
    description = desc, uses = effect.count or 0, useKey = key, goodTimes = effect.times or 0, turns = turnsOf(effect.reset),
    ownRange = own, otherRange = other, value = type(value) == "number" and value or 0, category = effect.category or 0,
    position = effect.position or 0x5, parts = parts, minMonsters = effect.leastMonsters or 0, question = effect.ask or 0,
    sameLevel = effect.sameLevel or 0,
  })
end

function Card.RegisterEffect(card, effect) register(effect, card) end

function Duel.RegisterEffect(effect, player)
  effect.range = 0
  register(effect, nil, player)
end

---------------------------------------------------------------- loading a card

local tables = {}
local scriptOf = Effect.GetScript
Effect.GetScript = nil

-- Runs a card's script with its own table and code at hand.
local function load(code, chunk)
  local own, table, number = {}, self_table, self_code
  tables[code] = own
  rawset(_G, "c" .. code, own)
  self_table, self_code = own, code
  chunk()
  self_table, self_code = table, number
  return own
end

-- A script may use another card's functions by its name, such as c200120.filter.
setmetatable(_G, {__index = function(_, name)
  if type(name) ~= "string" then return nil end
  local code = tonumber(match(name, "^c(%d+)$"))
  local chunk = code and scriptOf(code)
  if chunk then return load(code, chunk) end
  if match(name, "^%u[%u%d_]+$") then reportMistake("there is no constant " .. name, 2) end
  return nil
end})

-- The shared scripts fill "aux". A misspelled filter or cost is nil, which lets everything pass.
aux = {}
for name, functions in next, {aux = aux, Card = Card} do
  setmetatable(functions, {__index = function(_, key) reportMistake("there is no " .. name .. "." .. tostring(key), 2) end})
end

-- Gives what a script finds as its own table and code, and a step beyond the numbers of its effects.
function GetID() return self_table, self_code, self_code < 100000000 and 1 or 100 end

-- Without a card, its script is only loaded. The last argument is true when the card has its effects already, and only their
-- functions are missing.
return function(code, card, chunk, wakes)
  local own = tables[code] or load(code, chunk)
  self_table, self_code, isWaking = own, code, wakes
  if card and own.initial_effect then own.initial_effect(card)
  elseif card then reportOnce("script/c" .. code .. ".lua has no function s.initial_effect, so its card does nothing") end
  isWaking = false
end
