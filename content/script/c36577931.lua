-- Murkcrown Understudy
local s, id = GetID()

function s.isColleague(m) return m:IsMonster() and m:IsSetCard(0x164) and not m:IsCode(id) end
function s.isSettable(card) return aux.IsScorchveil(card) and card:IsSSetable() end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = {EVENT_SENT_TO_GRAVE, EVENT_BANISHED}, count = 1, key = 1}, aux.Searches(s.isColleague)))
  c:RegisterEffect(Effect.Ignition{
    range = LOCATION_GRAVE, desc = 1, count = 1, key = 1, category = CATEGORY_FROM_GRAVE,
    cost = aux.BanishSelf, target = aux.Target(s.isSettable, LOCATION_GRAVE, 0, 1, 1, SELECT_SET),
    operation = function(e) for card in e:GetTargets():Each() do Duel.SetSpell(card) end end,
  })
end
