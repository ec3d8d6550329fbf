-- Xerunet Gatepost Bear
local s = GetID()

function s.isStatue(card) return card:IsSetCard(0x2B1) and card:IsTrap() and card:IsType(TYPE_CONTINUOUS) and card:IsSSetable() end

function s.setAgain(e)
  for card in e:GetTargets():Filter(s.isStatue):Each() do
    Duel.SetSpell(card)
    aux.Change(card, EFFECT_USABLE_WHEN_SET)
  end
end

function s.initial_effect(c)
  aux.AddFusionProcFunRep(c, function(m) return m:IsTrap() end, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Procedure{range = LOCATION_EXTRA, cost = aux.TributeCost(Card.IsTrap, 2)})
  c:RegisterEffect(Effect.Ignition{
    desc = 0, count = 1, category = CATEGORY_FROM_GRAVE, target = aux.Target(s.isStatue, LOCATION_GRAVE, 0, 1, 1, SELECT_SET), operation = s.setAgain,
  })
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, filter = function(m, _, p) return m:IsTrap() and m:IsControler(p) end, desc = 1, count = 1,
  }, aux.Destroys(nil, 0, LOCATION_ONFIELD)))
end
