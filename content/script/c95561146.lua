-- Xerunet Stone Hound
local s = GetID()

function s.isCat(card) return card:IsCode(85888377) and card:IsSSetable() end

function s.fetchCat(_, p)
  local cat = Duel.Find(s.isCat, p, LOCATION_DECK):First()
  if not cat then return end
  Duel.SetSpell(cat)
  aux.Change(cat, EFFECT_USABLE_WHEN_SET)
  Duel.ShuffleDeck(p)
end

function s.initial_effect(c)
  aux.AddTrapMonster(c, {
    [EFFECT_ADD_TYPE] = TYPE_NORMAL, [EFFECT_SET_RACE] = RACE_ROCK, [EFFECT_SET_ATTRIBUTE] = ATTRIBUTE_EARTH,
    [EFFECT_SET_LEVEL] = 4, [EFFECT_SET_BASE_ATTACK] = 1600, [EFFECT_SET_BASE_DEFENSE] = 1800,
  }, {category = CATEGORY_FROM_DECK, count = 1, key = 1, operation = s.fetchCat})
end
