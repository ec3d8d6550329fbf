-- Tackle-Dragon, Laden with Gear
local s = GetID()

function s.isLink(m) return m:IsOriginalType(TYPE_LINK) end

function s.equip(e)
  local link = e:GetTargets():First()
  if link and e:IsRelated(e:GetHandler()) and Duel.Equip(link, e:GetHandler()) then aux.Change(link, EFFECT_NEGATED, nil, RESET_LEAVE) end
end

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_SYNCHRO), desc = TEXT_ALWAYS_ASK, category = CATEGORY_FROM_GRAVE,
    possible = aux.HasSpellZone,
    target = aux.Target(s.isLink, LOCATION_GRAVE, 0, 1, 1, SELECT_EQUIP), operation = s.equip,
  })
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = function() return 200 * c:GetEquipGroup():Sum(Card.GetLink) end})
  c:RegisterEffect(Effect.Quick({
    desc = 1, count = 1, condition = aux.AnswersOpponent(),
    possible = function() return c:GetEquipGroup():Any(s.isLink) end,
  }, aux.Counters()))
end
