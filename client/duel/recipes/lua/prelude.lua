-- Runs card scripts for their summon procedures alone; all else that they touch is a sink. Follows shim.lua in one chunk.
local load, pcall, rawget, realMetatable, yield, match, unpack = load, pcall, rawget, getmetatable, coroutine.yield, string.match, table.unpack
local G = _G

---------------------------------------------------------------- nothing that reaches out, or that no limit can stop

for _, name in ipairs {"load", "loadfile", "dofile", "collectgarbage", "pcall", "xpcall", "print", "warn", "coroutine"} do G[name] = nil end
for _, name in ipairs {"find", "match", "gmatch", "gsub", "rep", "dump", "pack", "unpack", "packsize"} do string[name] = nil end
G.setmetatable = function(t) return t end

---------------------------------------------------------------- sinks

local sinkMeta = {__newindex = rawset}
local function sink() return setmetatable({}, sinkMeta) end
local function always(value) return function() return value end end

sinkMeta.__index = function() return sink() end
sinkMeta.__call = function() return sink(), sink() end
sinkMeta.__concat, sinkMeta.__tostring = always "", always "<kstr-sink>"
for event in gmatch("add sub mul div idiv mod pow unm len band bor bxor bnot shl shr", "%a+") do sinkMeta["__" .. event] = always(0) end
for event in gmatch("eq lt le", "%a+") do sinkMeta["__" .. event] = always(false) end

Effect, Duel, Group, Debug = sink(), sink(), sink(), sink()
Duel.GetTurn = always(0) -- what GetTurnID answers: every card has come this turn

local scratch = {}
function getmetatable(value) return isShim(value) and scratch or sink() end

function GetID() return self_table, self_code, self_code < 100000000 and 1 or 100 end

Card = setmetatable({}, {__index = function(all, name)
  local function method(card, ...) return card == nil or card[name] == nil or card[name](card, ...) end
  rawset(all, name, method)
  return method
end})

---------------------------------------------------------------- what the operators are rewritten to

local function whole(value) return math.tointeger(number(value) < 0 and -(-value // 1) or number(value) // 1) or 0 end

function __kstr_band(a, b) return whole(a) & whole(b) end
function __kstr_bor(a, b) return whole(a) | whole(b) end
function __kstr_bxor(a, b) return whole(a) ~ whole(b) end
function __kstr_bnot(a) return ~whole(a) end
function __kstr_shl(a, n) return whole(a) << (whole(n) & 63) end
function __kstr_shr(a, n) return whole(a) < 0 and ~(~whole(a) >> (whole(n) & 63)) or whole(a) >> (whole(n) & 63) end
function __kstr_idiv(a, b) return whole(b) == 0 and 0 or whole(a) // whole(b) end

bit32 = {band = __kstr_band, bor = __kstr_bor, bxor = __kstr_bxor, lshift = __kstr_shl, rshift = __kstr_shr}
function bit32.bnot(a) return ~whole(a) & 0xffffffff end

---------------------------------------------------------------- the library, as far as recorded calls depend on it

local records, unknownProcedures, missingInFilters = {}, {}, {}

aux = setmetatable({}, {__index = function(all, name)
  if type(name) == "string" and #name < 100 and match(name, "^Add.*Proc") then unknownProcedures[name] = true end
  rawset(all, name, sink())
  return all[name]
end})
Auxiliary = aux

local function bound(f, ...)
  local more = table.pack(...)
  return function(card) return f(card, unpack(more, 1, more.n)) end
end

local function decidedBy(stop)
  return function(...)
    local all = {...}
    return function(...)
      for i = 1, #all do
        if (not all[i](...)) ~= stop then return stop end
      end
      return not stop
    end
  end
end

local function role(test)
  return function(f, ...)
    local filter = f and bound(f, ...)
    return function(card, summoned) return card[test](card, summoned) and (not filter or filter(card)) end
  end
end

aux.NULL, aux.TRUE, aux.FALSE = function() end, always(true), always(false)
aux.AND, aux.OR, aux.Tuner, aux.NonTuner = decidedBy(false), decidedBy(true), role "IsTuner", role "IsNotTuner"
aux.FilterBoolFunction, aux.FilterBoolFunctionEx = bound, bound
aux.AddCodeList, aux.AddMaterialCodeList, aux.EnablePendulumAttribute, aux.RegisterClientHint = aux.NULL, aux.NULL, aux.NULL, aux.NULL
function aux.Stringid(code, id) return code * 16 + id end
function aux.NOT(f) return function(...) return not f(...) end end

function aux.OneHasAttribute(attribute) return function(chosen) return chosen:Any(Card.IsAttribute, attribute) end end

function aux.FilterEqualFunction(f, value, ...)
  local figureOf = bound(f, ...)
  return function(card) return figureOf(card) == value end
end

---------------------------------------------------------------- values on their way to the host

local MOST_VALUES = 20 -- of a procedure, and filters of a card
local filters, lastFilter = {}, 0

-- A function becomes the text of its number among the filters; a table keeps its numbers, flags and functions.
local function plain(value, isInner)
  local kind = type(value)
  if kind == "number" or kind == "boolean" then return value end
  if kind == "function" then
    if #filters == lastFilter then error("more filters than any summon has", 0) end
    filters[#filters + 1] = value
    return "" .. #filters
  end
  if kind ~= "table" or isInner or realMetatable(value) then return nil end
  local copy = {}
  for key, inner in next, value do copy[key] = plain(inner, true) end
  return copy
end

---------------------------------------------------------------- scripts

local function run(name, text)
  local chunk, problem = load(text, "@" .. name, "t")
  if not chunk then error(problem, 0) end
  chunk()
end

-- Another card's table is loaded when a script first names it. The host answers the yield with its text.
local function cardTable(name, id)
  local text = yield(id)
  if not text then return sink() end
  local loaded, outerTable, outerCode = {}, rawget(G, "self_table"), rawget(G, "self_code")
  rawset(G, name, loaded)
  self_table, self_code = loaded, id
  local isLoaded = pcall(run, name .. ".lua", text)
  self_table, self_code = outerTable, outerCode
  return isLoaded and loaded or sink()
end

setmetatable(G, {__index = function(_, name)
  local id = type(name) == "string" and #name < 11 and match(name, "^c(%d+)$")
  local value = id and cardTable(name, math.tointeger(id + 0)) or sink()
  rawset(G, name, value)
  return value
end})

-- A check of all the material that looks for one monster ("including a FIRE monster") gives the filter for that monster.
local function included(check)
  local filter
  if type(check) == "function" then
    pcall(check, {Any = function(_, f, ...)
      filter = bound(f, ...)
      return true
    end})
  end
  return filter
end

local commands, before = {run = run}, {}

function commands.record(name)
  aux[name] = function(...)
    local record, values = {name = name, count = select("#", ...)}, {...}
    if record.count > MOST_VALUES then error("more material than any summon has", 0) end
    if name == "AddLinkProcedure" then values[5] = included(values[5]) end
    for i = 1, record.count do record[i - 1] = plain(values[i]) end
    records[#records + 1] = record
    return sink()
  end
end

function commands.build(id, text, ...)
  local name, missing = "c" .. id, {}
  records, before, lastFilter = {}, {}, #filters + MOST_VALUES
  for key in next, G do before[key] = key ~= name end
  local own = rawget(G, name)
  if type(own) ~= "table" or realMetatable(own) then own = {} end
  rawset(G, name, own)
  self_table, self_code = own, id
  run(name .. ".lua", text)

  if type(own.initial_effect) ~= "function" and type(G[name]) == "table" then own = G[name] end
  if type(rawget(own, "initial_effect")) ~= "function" then return nil end
  own.initial_effect(newShim(missing, ...))
  local conventions = {}
  for key in gmatch("material tuner_filter nontuner_filter minntct maxntct filter1 filter2", "%S+") do conventions[key] = plain(rawget(own, key)) end
  return {records = records, missing = missing, conventions = conventions}
end

-- Drops what a failed build has left, so that it holds no memory.
function commands.forget()
  for key in next, G do
    if not before[key] then G[key] = nil end
  end
  self_table, records = false, {}
end

function commands.accepts(filter, ...)
  local card = newShim(missingInFilters, ...)
  if filters[filter](card) then return true end
  factsOf[card].deniesSummon = true
  return factsOf[card].wasAskedOfSummon == true and not not filters[filter](card)
end

function commands.missing() return missingInFilters end
function commands.unknown() return unknownProcedures end

return function(command, ...) return commands[command](...) end
