-- Fusion monsters say what they are made of; spells and monsters with a fusion effect do the summoning.

-- What each fusion monster needs, by its code: slots of a filter, the least and the most cards.
local recipes = {}

local function fill(slots, counts, chosen, i)
  if i > #chosen then
    for s, slot in ipairs(slots) do if counts[s] < slot[2] then return false end end
    return true
  end
  for s, slot in ipairs(slots) do
    if counts[s] < slot[3] and (not slot[1] or slot[1](chosen[i])) then
      counts[s] = counts[s] + 1
      if fill(slots, counts, chosen, i + 1) then return true end
      counts[s] = counts[s] - 1
    end
  end
  return false
end

-- Whether the cards can be dealt to the slots so that none is left and no slot lacks any.
function aux.FillsSlots(slots, chosen)
  local counts = {}
  for s = 1, #slots do counts[s] = 0 end
  return fill(slots, counts, chosen, 1)
end

local function named(...) return aux.FilterBoolFunction(Card.IsFusionCode, ...) end

local function addRecipe(card, ...)
  local recipe = {slots = {...}, least = 0, most = 0}
  for _, slot in ipairs(recipe.slots) do
    slot[2] = slot[2] or 1
    slot[3] = math.max(slot[3] or slot[2], slot[2])
    recipe.least, recipe.most = recipe.least + slot[2], recipe.most + slot[3]
  end
  recipes[card:GetCode()] = recipe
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

-- One card for each value behind the two flags.
function aux.AddFusionProcMix(card, _, _, ...)
  local slots = {}
  for i, value in ipairs {...} do slots[i] = {anyOf(value)} end
  addRecipe(card, table.unpack(slots))
end

-- The first value as often as said, then one card for each further value.
function aux.AddFusionProcMixRep(card, _, _, value, least, most, ...)
  local slots = {{anyOf(value), least, most}}
  for _, more in ipairs {...} do slots[#slots + 1] = {anyOf(more)} end
  addRecipe(card, table.unpack(slots))
end

local function materialsFor(monster, pool)
  local recipe = recipes[monster:GetCode()]
  if not recipe then return nil end
  local fitting = pool:Filter(function(card)
    if card == monster or not card:IsCanBeMaterial() then return false end
    for _, slot in ipairs(recipe.slots) do if not slot[1] or slot[1](card) then return true end end
    return false
  end)
  return fitting, recipe
end

local function acceptedBy(recipe, monster, player)
  return function(chosen)
    return #chosen >= recipe.least and aux.FillsSlots(recipe.slots, chosen) and Duel.HasRoomFor(monster, player, chosen)
  end
end

-- Whether the monster can be made of these cards.
function aux.CanFuse(monster, player, pool)
  local fitting, recipe = materialsFor(monster, pool)
  return fitting and #fitting >= recipe.least and aux.CanComplete(fitting, recipe.most, acceptedBy(recipe, monster, player))
end

-- Lets the player choose one of the monsters and its material, and summons it. The material goes to the graveyard unless
-- something else is done with it. Gives the monster.
function aux.Fuse(player, monsters, pool, useUp)
  local monster = Duel.SelectFrom(player, monsters, 1, 1, SELECT_SPECIAL_SUMMON):First()
  if not monster then return nil end
  local fitting, recipe = materialsFor(monster, pool)
  local chosen = aux.ChooseSet(player, fitting, recipe.most, acceptedBy(recipe, monster, player), SELECT_FUSION_MATERIAL, true)
  if useUp then useUp(chosen) else Duel.UseAsMaterial(monster, chosen, REASON_FUSION) end
  Duel.SpecialSummon(monster, player, POS_FACEUP, REASON_FUSION)
  return monster
end

-- A spell that summons a fusion monster: a filter for the monster, places and a filter for its material, and what happens to it.
function aux.AddFusionEffectProc(card, monsterFilter, where, materialFilter, useUp)
  where = where or LOCATION_HAND | LOCATION_MZONE
  local function pool(p) return Duel.Find(aux.AND(Card.IsMonster, materialFilter or aux.TRUE), p, where) end
  local function fusions(p)
    local cards = pool(p)
    return Duel.Find(function(c)
      return c:IsFacedown() and c:IsType(TYPE_FUSION) and (not monsterFilter or monsterFilter(c)) and aux.CanFuse(c, p, cards)
    end, p, LOCATION_EXTRA)
  end
  card:RegisterEffect(Effect.Activation{
    category = CATEGORY_SPECIAL_SUMMON,
    possible = function(_, p) return #fusions(p) > 0 end,
    operation = function(_, p) aux.Fuse(p, fusions(p), pool(p), useUp) end,
  })
end

-- The same with its wishes in a table: monster, where, material.
function aux.AddFusionEffectProcUltimate(card, wishes)
  aux.AddFusionEffectProc(card, wishes.monster, wishes.where, wishes.material)
end

-- A fusion monster that needs no spell: its material goes from the field to the graveyard.
function aux.AddContactFusionProcedure(card, filter)
  local function pool(p) return Duel.Find(aux.AND(Card.IsFaceup, filter or aux.TRUE), p, LOCATION_MZONE) end
  local recipe = recipes[card:GetCode()]
  card:RegisterEffect(Effect.Procedure{
    range = LOCATION_EXTRA, value = REASON_FUSION, leastMonsters = recipe and recipe.least,
    condition = function(e, p) return aux.CanFuse(e:GetHandler(), p, pool(p)) end,
    cost = function(e, p)
      local monster = e:GetHandler()
      local fitting, recipe = materialsFor(monster, pool(p))
      local chosen = aux.ChooseSet(p, fitting, recipe.most, acceptedBy(recipe, monster, p), SELECT_FUSION_MATERIAL)
      if not chosen then return false end
      Duel.UseAsMaterial(monster, chosen, REASON_FUSION)
    end,
  })
end
