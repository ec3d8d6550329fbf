-- Fusion monsters say what they are made of; spells and monsters with a fusion effect do the summoning.

-- What each fusion monster needs: its least number of cards, and the two functions of its rule.
local recipes = {}

local function fill(slots, counts, chosen, i, mayLack)
  if i > #chosen then
    if mayLack then return true end
    for s, slot in ipairs(slots) do if counts[s] < slot[2] then return false end end
    return true
  end
  for s, slot in ipairs(slots) do
    if counts[s] < slot[3] and (not slot[1] or slot[1](chosen[i])) then
      counts[s] = counts[s] + 1
      if fill(slots, counts, chosen, i + 1, mayLack) then return true end
      counts[s] = counts[s] - 1
    end
  end
  return false
end

-- Whether the cards can fill the slots so that none is left and no slot lacks any. A slot is a filter, the least
-- and the most cards.
function aux.FillsSlots(slots, chosen, mayLack)
  local counts = {}
  for s = 1, #slots do counts[s] = 0 end
  return fill(slots, counts, chosen, 1, mayLack)
end

local function named(...) return aux.FilterBoolFunction(Card.IsFusionCode, ...) end

local function addRecipe(card, ...)
  local slots, least, most = {...}, 0, 0
  for _, slot in ipairs(slots) do
    slot[2] = slot[2] or 1
    slot[3] = math.max(slot[3] or slot[2], slot[2])
    least, most = least + slot[2], most + slot[3]
  end
  local can, choose = aux.OneByOne(SELECT_FUSION_MATERIAL, function(monster, player, offer)
    local fitting = Group.Of()
    for _, slot in ipairs(slots) do
      local cards = offer.pool:Filter(slot[1])
      if #cards < slot[2] then return nil end
      fitting:Add(cards)
    end
    if #fitting < least or not Duel.CanTakeZone(monster, player, fitting) then return nil end
    -- When no zone is open, one of these has to go. Sets that leave no place for any are hopeless, and a graveyard or deck has millions of them.
    local inTheWay = not Duel.CanTakeZone(monster, player) and fitting:Filter(Card.IsOnField)
    local function canGo(m, chosen) return chosen:Contains(m) or aux.FillsSlots(slots, Group.Of(m):Add(chosen), true) end
    return offer.pool:Filter(function(c) return fitting:Contains(c) end), most, function(chosen)
      if offer.theirs and #chosen:Filter(Card.IsControler, 1 - player) > offer.theirs then return false, true end
      if not aux.FillsSlots(slots, chosen, true) or (inTheWay and not inTheWay:Any(canGo, chosen)) then return false, true end
      return #chosen >= least and aux.FillsSlots(slots, chosen) and Duel.CanTakeZone(monster, player, chosen)
    end, least
  end)
  recipes[card] = {least = least, can = can, choose = choose}
  aux.SetMaterialRule(card, REASON_FUSION, can, choose)
end

function aux.AddFusionProcCode2(card, a, b) addRecipe(card, {named(a)}, {named(b)}) end
function aux.AddFusionProcCode3(card, a, b, c) addRecipe(card, {named(a)}, {named(b)}, {named(c)}) end
function aux.AddFusionProcCode4(card, a, b, c, d) addRecipe(card, {named(a)}, {named(b)}, {named(c)}, {named(d)}) end
function aux.AddFusionProcCodeRep(card, a, count) addRecipe(card, {named(a), count}) end
function aux.AddFusionProcCodeRep2(card, a, least, most) addRecipe(card, {named(a), least, most}) end
function aux.AddFusionProcCodeFun(card, a, filter, count) addRecipe(card, {named(a)}, {filter, count}) end
function aux.AddFusionProcCodeFunRep(card, a, filter, least, most) addRecipe(card, {named(a)}, {filter, least, most}) end
function aux.AddFusionProcCode2FunRep(card, a, b, filter, least, most) addRecipe(card, {named(a)}, {named(b)}, {filter, least, most}) end
function aux.AddFusionProcFun2(card, first, second) addRecipe(card, {first}, {second}) end
function aux.AddFusionProcFunRep(card, filter, count) addRecipe(card, {filter, count or 2}) end
function aux.AddFusionProcFunRep2(card, filter, least, most) addRecipe(card, {filter, least or 2, most}) end
function aux.AddFusionProcFunFun(card, first, second, count) addRecipe(card, {first}, {second, count}) end
function aux.AddFusionProcFunFunRep(card, first, second, least, most) addRecipe(card, {first}, {second, least, most}) end

-- A code, a filter, or a list of both of which any will do.
local function anyOf(value)
  if type(value) == "number" then return named(value) end
  if type(value) ~= "table" then return value end
  local filters = {}
  for i, one in ipairs(value) do filters[i] = anyOf(one) end
  return aux.OR(table.unpack(filters))
end

-- One card for each value behind the two flags. Nil stands for any monster.
function aux.AddFusionProcMix(card, _, _, ...)
  local slots, values = {}, table.pack(...)
  for i = 1, values.n do slots[i] = {anyOf(values[i])} end
  addRecipe(card, table.unpack(slots))
end

-- The first value as often as said, then one card for each further value.
function aux.AddFusionProcMixRep(card, _, _, value, least, most, ...)
  local slots, more = {{anyOf(value), least, most}}, table.pack(...)
  for i = 1, more.n do slots[i + 1] = {anyOf(more[i])} end
  addRecipe(card, table.unpack(slots))
end

-- A spell that summons a fusion monster: a filter for the monster, places and a filter for its material, and what happens to it.
function aux.AddFusionEffectProc(card, monsterFilter, where, materialFilter, useUp)
  aux.AddSummonSpell(card, {kind = REASON_FUSION, monster = monsterFilter, own = where, material = materialFilter, useUp = useUp})
end

-- The same with its wishes in a table: monster, where, material.
function aux.AddFusionEffectProcUltimate(card, wishes)
  aux.AddFusionEffectProc(card, wishes.monster, wishes.where, wishes.material)
end

-- A fusion monster that needs no spell: its material goes from the field to the graveyard. The player's own monsters may be
-- face-down; "theirs" allows so many of the other player's face-up ones.
function aux.AddContactFusionProcedure(card, filter, theirs)
  local recipe = recipes[card]
  local function offerOf(p)
    local pool = Duel.Find(Card.IsCanBeMaterial, p, LOCATION_MZONE)
    if theirs then pool:Add(Duel.GetFieldMaterial(1 - p)) end
    return {pool = pool:Filter(filter), with = Group.Of(), theirs = theirs}
  end
  aux.AddExtraProcedure(card, REASON_FUSION, {leastMonsters = recipe.least - (theirs or 0)}, offerOf, recipe.can, recipe.choose)
end
